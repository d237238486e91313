import { picturePaths } from './picturePaths';

/** All pictures by key, but for the logo and the illustrations: a path, or a component that draws. */
export const drawings = { ...picturePaths };
