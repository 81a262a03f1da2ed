/*
 * Hands share 1 of 8 to tryPages as its own test file.
 */
import { tryPages } from './eachPage';

tryPages(1, 8);
