/*
 * Tries the routes at index 3, 11, 19…, unless PAGE names others.
 */
import { tryPages } from './tryPages';

tryPages(4, 8);
