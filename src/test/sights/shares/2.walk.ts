/*
 * Walks the middle third of the sights as a Jest file of its own.
 */
import { walk } from '../walk';

walk(2);
