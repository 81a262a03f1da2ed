/*
 * Runs the tries on the routes at 5, 13, 21 and so on.
 */
import { tryMore } from './more';

tryMore(6, 8);
