import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform } from 'react-native';
import { GlobalStyles } from '#/ui/GlobalStyles';

/** For a page with a field fixed at its foot. On Android the whole app makes room for the keyboard. */
export const AboveKeyboard = ({ children }: { children: ReactNode }) => (
  <KeyboardAvoidingView
    enabled={Platform.OS === 'ios'}
    behavior="padding"
    keyboardVerticalOffset={120}
    style={GlobalStyles.viewRoot}
  >
    {children}
  </KeyboardAvoidingView>
);
