/*
 * Runs the tries on the routes at 3, 11, 19 and so on.
 */
import { tryMore } from './more';

tryMore(4, 8);
