/*
 * Draws a briefcase or a football, depending on the flag, at 16 by default.
 */
import { Icon } from '@/design/Icon';

interface Props {
  usesBriefcaseIcon: boolean;
  size?: number;
  color: string;
}

export const PoleHelpIcon = ({ usesBriefcaseIcon, size = 16, color }: Props) => (
  <Icon name={usesBriefcaseIcon ? 'briefcase' : 'football'} size={size} color={color} />
);
