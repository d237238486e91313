import { create } from 'zustand';

const saves = create(() => 0);

/** A form was left before the service had accepted it, so no return to the panel will ask for a refresh. */
export const reportLateSave = () => saves.setState((count) => count + 1);

export const onLateSave = (listener: () => void) => saves.subscribe(listener);
