import type { ReactNode } from 'react';
import { View } from 'react-native';
import { accessible } from '@/platform/access/accessible';
import { size } from '@/ui/look/device';

/** Holds the `OnboardingOptionButton`s of a question. */
export const OptionList = ({ label, children }: { label: string; children: ReactNode }) => (
  <View
    style={{ gap: size({ phone: 12, small: 10, tablet: 14 }) }}
    {...accessible({ role: 'radiogroup', label })}
    accessible={false}
  >
    {children}
  </View>
);
