/*
 * Hands share 6 of 8 to tryPages as its own test file.
 */
import { tryPages } from './eachPage';

tryPages(6, 8);
