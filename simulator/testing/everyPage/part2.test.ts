/*
 * Hands share 2 of 8 to tryPages as its own test file.
 */
import { tryPages } from './eachPage';

tryPages(2, 8);
