import { Button, type ButtonProps } from './Button';

interface CheckButtonProps extends ButtonProps {
  isChecked: boolean;
}

/** What is ticked by a tap anywhere on it. A second quick tap takes the tick away again. */
export const CheckButton = ({ isChecked, ...button }: CheckButtonProps) => (
  <Button role="checkbox" aria-checked={isChecked} preventDoubleClick={false} {...button} />
);
