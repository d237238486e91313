import { useEffect, useState } from 'react';
import type { LoginMode } from '#/app/services/screenProps';
import { isSocial } from './logIn';

/** The mode of the login that is under way; nothing until it has been read. */
export function useLoginMode(): LoginMode | undefined {
  const [mode, setMode] = useState<LoginMode>();
  useEffect(() => void isSocial().then((is) => setMode(is ? 'social' : 'sms')), []);
  return mode;
}
