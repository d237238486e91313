/** Browsers press buttons with the space bar, but not what has another role, such as a check box. */
export const pressBySpace = (onPress: (() => void) | undefined | false): object => ({
  onKeyDown: (event: { key?: string; preventDefault: () => void }) => {
    if (event.key !== ' ' || !onPress) return;
    event.preventDefault();
    onPress();
  },
});
