/*
 * Runs the tries on the routes at 7, 15, 23 and so on.
 */
import { tryMore } from './more';

tryMore(8, 8);
