/*
 * Tries the routes at index 7, 15, 23…, unless PAGE names others.
 */
import { tryPages } from './tryPages';

tryPages(8, 8);
