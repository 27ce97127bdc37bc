import AxeBuilder from '@axe-core/playwright';
import { expect, type Page } from '@playwright/test';

const isGrave = (impact?: string | null) => impact === 'serious' || impact === 'critical';

/** Fails when the screen has a fault that keeps people who see, hear or move badly from using it. */
export async function checkAccessibility(page: Page) {
  const axe = new AxeBuilder({ page }).options({ resultTypes: ['violations'] });
  // Or it opens a second page at each check, for frames of other origins, and takes three times as long.
  const { violations } = await axe.setLegacyMode().analyze();
  const faults = violations
    .filter(({ impact }) => isGrave(impact))
    .map(({ help, nodes }) => ({ help, where: nodes.map(({ html }) => html) }));
  expect(faults).toEqual([]);
}
