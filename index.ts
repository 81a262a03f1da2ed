import { connectHost } from './app/framework/host/Host';
import { checkHost } from './app/framework/host/phone/checkHost';
import { phoneHost } from './app/framework/host/phone/phoneHost';

checkHost();
connectHost(phoneHost);
// Only now: the app reads the phone's sizes while it loads.
const { registerEntries } = require('./app/entries') as typeof import('./app/entries');
registerEntries();

// On a phone, a fault that nobody catches would close the whole app, with all that the parent was writing. What waited for
// its turn at that moment, such as an answer of the host, is lost all the same: React Native has thrown it away.
ErrorUtils.setGlobalHandler((error) => Logger.error('Nobody has caught a fault.', error));
