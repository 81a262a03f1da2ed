/*
 * Hands share 3 of 8 to tryPages as its own test file.
 */
import { tryPages } from './eachPage';

tryPages(3, 8);
