/*
 * Places a single `NButton` in a `BottomBar` and hands its props on unchanged.
 */
import { BottomBar } from '../basic/BottomBar';
import { NButton, type NButtonProps } from '../basic/NButton';

/**
 * Picked from `NButtonProps`, so the types follow the button; its other props are not accepted
 * here.
 */
type BottomButtonProps = Pick<NButtonProps, 'text' | 'onPress' | 'disabled' | 'disabledCanClick' | 'renderContent'>;

/** The `BottomBar` of a page with one main action. */
export const BottomButton = ({ text, onPress, disabled, disabledCanClick, renderContent }: BottomButtonProps) => (
  <BottomBar>
    <NButton
      text={text}
      onPress={onPress}
      disabled={disabled}
      disabledCanClick={disabledCanClick}
      renderContent={renderContent}
    />
  </BottomBar>
);
