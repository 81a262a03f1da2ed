/** A browser has no native cards: the app's own take their place. */
export { DrawnCard as CardNativeView } from './DrawnCard';
