/*
 * Runs the tries on the routes at 6, 14, 22 and so on.
 */
import { tryMore } from './more';

tryMore(7, 8);
