import type { ComponentProps } from 'react';
import { Strings } from '@/i18n/Strings';
import { TextField } from '@/ui/TextField';

/** Takes an e-mail address, with the keyboard made for it. */
export const EmailField = (props: Partial<ComponentProps<typeof TextField>>) => (
  <TextField
    label={Strings.email}
    labelHidden
    placeholder={Strings.email}
    keyboardType="email-address"
    autoComplete="email"
    autoCapitalize="none"
    autoCorrect={false}
    submitBehavior="submit"
    {...props}
  />
);
