/*
 * Walks the first third of the sights, starting with the login.
 */
import { walk } from '../walk';

walk(1);
