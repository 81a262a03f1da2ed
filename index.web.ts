import { showFrame } from './simulator/browser/showFrame';
import './simulator/browser/page.css';

/** Windows that are hardly larger than a phone are the phone's screen themselves. */
const WIDEST_PHONE = 600;

const element = document.getElementById('root') as HTMLElement;
const isPhone = window.self !== window.top || window.innerWidth <= WIDEST_PHONE;

if (isPhone) {
  require('./simulator/browser/drawListsOnTime');
  const { startPhone } = require('./simulator/browser/startPhone') as typeof import('./simulator/browser/startPhone');
  void startPhone(element);
} else {
  showFrame(element);
}
