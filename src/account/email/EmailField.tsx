import { t } from '@/i18n/i18n';
import { TextField, type TextFieldProps } from '@/ui/form/TextField';

export function EmailField({ label, ...field }: Omit<TextFieldProps, 'label'> & { label?: string }) {
  return (
    <TextField
      {...field}
      label={label ?? t('auth.register.emailLabel')}
      placeholder={t('auth.register.emailPlaceholder')}
      inputMode="email"
      autoComplete="email"
      autoCapitalize="none"
      autoCorrect={false}
    />
  );
}
