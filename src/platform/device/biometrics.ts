import * as LocalAuthentication from 'expo-local-authentication';

/** The words of the phone's own prompt. */
export interface PromptTexts {
  title: string;
  hint: string;
  cancel: string;
}

/** The finger or the face that unlocks the phone. Its passcode, or a face known by a mere picture, doesn't count. */
export const biometrics = {
  isSupported: async (): Promise<boolean> => {
    try {
      const { BIOMETRIC_STRONG } = LocalAuthentication.SecurityLevel;
      return (await LocalAuthentication.getEnrolledLevelAsync()) === BIOMETRIC_STRONG;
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
