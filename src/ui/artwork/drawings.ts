import { picturePaths } from './picturePaths';
import { ZelvoraLogo } from './ZelvoraLogo';

/** All pictures by key, but for the illustrations: a path, or a component that draws. */
export const drawings = { ...picturePaths, zelvoraLogo: ZelvoraLogo };
