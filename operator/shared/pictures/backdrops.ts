/*
 * Makes the shapes behind a motif, as outlines in pixels with y counting downwards. The drawing
 * code chooses one backdrop by its position in the table and paints each returned layer faintly,
 * so shapes in separate layers add up where they overlap. Chance numbers depend on how many were
 * drawn before: reordering the table, or adding or removing a call of `between`, changes the
 * pictures of existing seeds.
 */
import { along, circle, mapped, type Outline, type Point } from './outline';

export interface Scene {
  width: number;
  height: number;
  /** The middle of the motif, and its size. */
  x: number;
  y: number;
  size: number;
  /** Around zero, one unit wide. */
  motif: Outline;
  /** A number by chance. A picture's seed gives the same ones each time. */
  between: (least: number, most: number) => number;
}

/**
 * Scales and turns around zero first and shifts last, so the outline's own zero lands on x and y.
 * A positive turn, in radians, is clockwise on the canvas.
 */
export const placed = (outline: Outline, x: number, y: number, size: number, turn = 0): Outline => {
  const [cos, sin] = [Math.cos(turn) * size, Math.sin(turn) * size];
  return mapped(outline, ([u, v]) => [x + u * cos - v * sin, y + u * sin + v * cos]);
};

const times = <Item>(count: number, make: (index: number) => Item) =>
  Array.from({ length: count }, (_, index) => make(index));

/** What lies behind a motif: each gives layers that are laid thinly over one another. */
export const BACKDROPS: Record<string, (scene: Scene) => Outline[]> = {
  rings: ({ x, y, size, between }) => {
    const step = between(0.3, 0.45);
    // With a step of 0.3 the radii are 1.05, 1.35 and 1.65 sizes. The full circles overlap, so the
    // tint is strongest in the middle.
    return times(3, (ring) => [circle(x, y, size * (1.05 + ring * step))]);
  },

  hills: ({ width, height, between }) =>
    times(3, (hill) => {
      const [shift, waves, rise] = [between(0, 6), between(3, 7), between(0.04, 0.09)];
      const top = (share: number): Point => [
        share * width * 1.1 - width * 0.1,
        height * (0.52 + hill * 0.16 + rise * Math.sin(shift + share * waves)),
      ];
      // The two lower corners close the wavy line into an area that reaches the bottom edge.
      return [[...along(80, top), [width, height], [-width, height]]];
    }),

  rays: ({ x, y, width, height, between }) => {
    const [count, turn] = [Math.round(between(9, 15)), between(0, 1)];
    // Half as wide as the spacing of the rays: 12 of them are 15 degrees each, one every 30. The
    // length of width plus height carries them past the farthest corner.
    const ray: Outline = [
      [
        [0, 0],
        [1, 0],
        [1, Math.tan(Math.PI / count)],
      ],
    ];
    return [
      times(count, (index) => placed(ray, x, y, width + height, turn + (index * 2 * Math.PI) / count)).flat(),
    ];
  },

  bubbles: ({ width, height, size, between }) =>
    times(7, (index) => [
      circle(
        (width * (index + between(0, 1))) / 7,
        height * ((index % 2) * 0.8 + between(-0.1, 0.3)),
        size * between(0.2, 0.9),
      ),
    ]),

  ribbons: ({ width, height, between }) => {
    // The sign leans all ribbons the same way, left or right.
    const slant = height * between(0.4, 0.9) * Math.sign(between(-1, 1));
    return times(4, (index) => {
      const [x, broad] = [(width * (index + between(-0.3, 0.5))) / 3.5, width * between(0.08, 0.26)];
      const [top, bottom] = [x + slant / 2, x - slant / 2];
      return [
        [
          [top, 0],
          [top + broad, 0],
          [bottom + broad, height],
          [bottom, height],
        ],
      ];
    });
  },

  wallpaper: ({ width, height, size, motif, between }) => {
    const step = size * 0.55;
    const row = (y: number) =>
      times(Math.ceil(width / step) + 1, (x) =>
        placed(motif, (x + (y % 2) / 2) * step, y * step, step * between(0.4, 0.6), between(-0.5, 0.5)),
      );
    // Flattened twice, from rows to motifs to rings, so that the whole pattern is one layer.
    return [times(Math.ceil(height / step) + 1, row).flat(2)];
  },
};
