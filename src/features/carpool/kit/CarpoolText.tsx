/*
 * Sets the app's text in a carpool colour chosen by `ink`; a caller's `style` comes later in the
 * list and wins.
 */
import { KorvelText, type KorvelTextProps } from '@/design/KorvelText';
import { useCarpoolUi } from '../look/CarpoolUiProvider';
import { type CarpoolInk, carpoolInks } from '../look/carpoolPalette';

/**
 * Without these three props, `ink` is the way to pick a colour.
 */
interface Props extends Omit<KorvelTextProps, 'accent' | 'inverse' | 'muted'> {
  ink?: CarpoolInk;
}

/** Text in the carpool's colours, readable on its cards. */
export const CarpoolText = ({ ink = 'ink', style, ...text }: Props) => (
  <KorvelText {...text} style={[{ color: carpoolInks(useCarpoolUi())[ink] }, style]} />
);
