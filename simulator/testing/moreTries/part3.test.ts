/*
 * Runs the tries on the routes at 2, 10, 18 and so on.
 */
import { tryMore } from './more';

tryMore(3, 8);
