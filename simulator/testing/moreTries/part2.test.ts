/*
 * Runs the tries on the routes at 1, 9, 17 and so on.
 */
import { tryMore } from './more';

tryMore(2, 8);
