/** Rows of dark and light modules as one path, a unit a module, so that no seams show between them. */
export const modulesPath = (rows: string[]): string =>
  rows
    .flatMap((row, y) =>
      Array.from(row.matchAll(/1+/g), ({ 0: { length }, index }) => `M${index} ${y}h${length}v1h-${length}z`),
    )
    .join('');

/** Readers expect dark on light, in the dark theme too. */
export const INK = '#000000';
export const PAPER = '#FFFFFF';
