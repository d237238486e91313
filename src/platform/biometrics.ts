import * as LocalAuthentication from 'expo-local-authentication';

/** The words of the phone's own prompt. */
export interface PromptTexts {
  title: string;
  hint: string;
  cancel: string;
}

/** The finger or the face that unlocks the phone; its passcode doesn't count. */
export const biometrics = {
  isSupported: async (): Promise<boolean> => {
    try {
      return (await LocalAuthentication.hasHardwareAsync()) && (await LocalAuthentication.isEnrolledAsync());
    } catch {
      return false;
    }
  },

  /** True when it is the owner; a refusal, a cancel and a fault are all the same "no". */
  authenticate: async ({ title, hint, cancel }: PromptTexts): Promise<boolean> => {
    const answer = await LocalAuthentication.authenticateAsync({
      promptMessage: title,
      promptDescription: hint,
      cancelLabel: cancel,
      fallbackLabel: '',
      disableDeviceFallback: true,
      biometricsSecurityLevel: 'strong',
    }).catch(() => null);
    return answer?.success ?? false;
  },
};
