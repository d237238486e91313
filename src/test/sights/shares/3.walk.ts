/*
 * Walks the last third of the sights, then the beginnings.
 */
import { walk } from '../walk';

walk(3);
