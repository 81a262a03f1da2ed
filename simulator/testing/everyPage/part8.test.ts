import { tryPages } from './eachPage';

tryPages(8, 8);
