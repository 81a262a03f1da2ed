import type { TextStyle } from 'react-native';

/** On the sunny ground white words need an edge. */
export const WHITE_TEXT: TextStyle = {
  color: '#FFF',
  textShadowColor: '#9A5B00',
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: 3,
};
