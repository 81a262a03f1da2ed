/*
 * Runs the tries on the routes at 0, 8, 16 and so on.
 */
import { tryMore } from './more';

tryMore(1, 8);
