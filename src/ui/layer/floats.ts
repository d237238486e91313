import type { Context, ReactNode } from 'react';
import { Keyboard, Platform } from 'react-native';
import { create } from 'zustand';
import { onSessionEnd } from '#/app/services/endSession';

export interface FloatingProps {
  isVisible: boolean;
  /** The back key, Escape or a press beside the content asks the owner to close. Without it they do nothing. */
  onRequestClose?: () => void;
  /** Runs once the content has gone from the screen, whoever closed it. */
  onHidden?: () => void;
  /** What a screen reader calls it. */
  label?: string;
  /** Where the content stands: filling the layer, it places itself. */
  place?: 'center' | 'bottom' | 'fill';
  /** What lies between the content and the screen: a dark blur, or nothing that can be seen. */
  backdrop?: 'blur' | 'clear';
  /** How it comes and goes, in milliseconds; it fades, and rises a little unless it fills the layer. */
  duration?: number;
  children: ReactNode;
}

/** A context of the owner with its value there: the content is drawn elsewhere and must still find it. */
export type Carried = [context: Context<any>, value: unknown];

export interface Float {
  id: string;
  isLeaving: boolean;
  /** The last drawn content stays on the screen while it fades. */
  shown: FloatingProps;
  carried: Carried[];
  /** The owner's properties of now, for what is called later. */
  latest: { current: FloatingProps };
}

/** What lies above the screens, lowest first. */
export const useFloats = create<{ floats: Float[] }>(() => ({ floats: [] }));

const getFloats = () => useFloats.getState().floats;
const find = (id: string) => getFloats().find((float) => float.id === id);

export function put(float: Float): void {
  const floats = getFloats();
  const isThere = find(float.id) !== undefined;
  // The keyboard of a field below would cover a phone's screen, and a list would spend the first press on it.
  if (!isThere && Platform.OS !== 'web') Keyboard.dismiss();
  useFloats.setState({
    floats: isThere ? floats.map((other) => (other.id === float.id ? float : other)) : [...floats, float],
  });
}

export function leave(id: string): void {
  const float = find(id);
  if (float && !float.isLeaving) put({ ...float, isLeaving: true });
}

export function remove(id: string): void {
  if (find(id)) useFloats.setState({ floats: getFloats().filter((float) => float.id !== id) });
}

export const tellHidden = (latest: Float['latest']) => latest.current.onHidden?.();

/** For every way back: asks what lies on top to close. False when the screens are free. */
export function closeTopmost(): boolean {
  const top = getFloats().findLast((float) => !float.isLeaving);
  top?.latest.current.onRequestClose?.();
  return top !== undefined;
}

// What follows a sheet of the last user must not happen to the next one: it goes without telling.
onSessionEnd(() => {
  const floats = getFloats();
  useFloats.setState({ floats: [] });
  for (const { latest } of floats) latest.current.onRequestClose?.();
});
