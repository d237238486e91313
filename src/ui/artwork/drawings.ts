import { emblems } from './emblems';
import { icons } from './icons';
import { picturePaths } from './picturePaths';

/** All pictures by key but the logo and the illustrations: a path, or a component that draws. */
export const drawings = { ...picturePaths, ...icons, ...emblems };
