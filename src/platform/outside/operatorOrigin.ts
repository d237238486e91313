import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL: string | null };
}

/** In development the server that sends the app's script answers for the operator too. */
const script = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL ?? '';

/** Where the operator answers: a build setting, else the computer that the app is loaded from. */
export const operatorOrigin =
  process.env.EXPO_PUBLIC_OPERATOR ?? /^https?:\/\/[^/]+/.exec(script)?.[0] ?? 'http://localhost:8080';
