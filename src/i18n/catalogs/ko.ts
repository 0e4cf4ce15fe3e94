import { MODULES_KO } from './ko/modules';
import { ROOT_KO } from './ko/root';
import { SECONDARY_KO } from './ko/secondary';
import { TERTIARY_KO } from './ko/tertiary';
import { UI_KO } from './ko/ui';

/**
 * A partial translation: any other key shows in English. Requests end in -세요 and statements in -습니다. 콜업 is a call-up,
 * 공고 a listing and 운행 a ride. No particle after a placeholder may depend on the value's last letter.
 */
export const ko = { ...UI_KO, ...MODULES_KO, ...SECONDARY_KO, ...TERTIARY_KO, ...ROOT_KO };
