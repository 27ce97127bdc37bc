import { useState } from 'react';
import { t } from '@/i18n/i18n';
import { haptic } from '@/ui/feedback/haptic';
import { OnboardingOptionButton } from '../step/OnboardingOptionButton';
import { OnboardingStepLayout } from '../step/OnboardingStepLayout';
import { OptionList } from '../step/OptionList';
import type { Question } from './questions';

interface ChoiceStepProps<Value extends string | number> {
  question: Question<Value>;
  initialData: Value | undefined;
  onNext: (value: Value) => void;
}

/** A question with exactly one answer. */
export function ChoiceStep<Value extends string | number>({
  question: { name, answers },
  initialData,
  onNext,
}: ChoiceStepProps<Value>) {
  const [value, setValue] = useState(initialData);
  const chosen = answers.find((answer) => answer.value === value);

  function choose(next: Value) {
    if (next === value) return;
    haptic('selection');
    setValue(next);
  }

  const title = t(`onboarding.${name}.title`);
  return (
    <OnboardingStepLayout
      title={title}
      subtitle={t(`onboarding.${name}.subtitle`)}
      isButtonDisabled={!chosen}
      buttonAccessibilityHint={t(
        chosen ? `onboarding.${name}.continueEnabledHint` : `onboarding.${name}.continueDisabledHint`,
      )}
      onButtonPress={() => {
        haptic('selection');
        if (chosen) onNext(chosen.value);
      }}
    >
      <OptionList label={title}>
        {answers.map((answer) => (
          <OnboardingOptionButton
            key={answer.value}
            label={String(t(answer.label))}
            icon={answer.icon}
            isSelected={answer === chosen}
            onSelect={() => choose(answer.value)}
          />
        ))}
      </OptionList>
    </OnboardingStepLayout>
  );
}
