/*
 * Tries the routes at index 6, 14, 22…, unless PAGE names others.
 */
import { tryPages } from './tryPages';

tryPages(7, 8);
