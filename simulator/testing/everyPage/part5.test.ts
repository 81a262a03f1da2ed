/*
 * Hands share 5 of 8 to tryPages as its own test file.
 */
import { tryPages } from './eachPage';

tryPages(5, 8);
