import { tryPages } from './eachPage';

tryPages(7, 8);
