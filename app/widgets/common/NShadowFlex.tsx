import { type ShadowBoxProps, ShadowFlex } from './ShadowFlex';

/** A white card with the app's soft shadow, as high as its content. */
export function NShadowFlex({ style, children }: ShadowBoxProps) {
  return <ShadowFlex style={[{ backgroundColor: '#fff' }, style]}>{children}</ShadowFlex>;
}
