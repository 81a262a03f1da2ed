export { VSComponent } from './VSComponent';
export { VSProgress } from './VSProgress';
