import type { IdentityUser } from '@/platform/identity';
import type { RouteName } from '@/session/routes';

export type FirstRoute = Extract<RouteName, 'EmailVerificationScreen' | 'TabNavigator' | 'OnboardingScreen'>;

const mustVerifyEmail = (user: IdentityUser | null) =>
  user !== null &&
  !user.isAnonymous &&
  !user.emailVerified &&
  user.providerData.some(({ providerId }) => providerId === 'password');

export async function decideFirstRoute(
  user: IdentityUser | null,
  hasCompletedOnboarding: () => Promise<boolean>,
): Promise<FirstRoute> {
  try {
    if (mustVerifyEmail(user)) return 'EmailVerificationScreen';
    return (await hasCompletedOnboarding()) ? 'TabNavigator' : 'OnboardingScreen';
  } catch (error) {
    console.error('Error in AuthGate decision:', error);
    return 'OnboardingScreen';
  }
}
