import './app/framework/host/phone/keepRunning';
import { connectHost } from './app/framework/host/Host';
import { checkHost } from './app/framework/host/phone/checkHost';
import { phoneHost } from './app/framework/host/phone/phoneHost';

checkHost();
connectHost(phoneHost);
// Only now: the app reads the phone's sizes while it loads.
const { registerEntries } = require('./app/entries') as typeof import('./app/entries');
registerEntries();
