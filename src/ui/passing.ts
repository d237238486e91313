import { createContext } from 'react';

/** True in a row that came while its list moved: until the list rests, it may leave out what nobody sees. */
export const IsPassing = createContext(false);
