import { showFrame } from './simulator/browser/showFrame';
import './simulator/browser/page.css';

/** A window as narrow as a phone is its screen. On a desktop none is, even beside another one. */
const WIDEST_PHONE = 480;

const element = document.getElementById('root') as HTMLElement;
const isPhone = window.self !== window.top || window.innerWidth <= WIDEST_PHONE;

if (isPhone) {
  require('./simulator/browser/drawListsOnTime');
  const { startPhone } = require('./simulator/browser/startPhone') as typeof import('./simulator/browser/startPhone');
  void startPhone(element);
} else {
  showFrame(element);
}
