/*
 * Runs the tries on the routes at 4, 12, 20 and so on.
 */
import { tryMore } from './more';

tryMore(5, 8);
