import { tryPages } from './eachPage';

tryPages(4, 8);
