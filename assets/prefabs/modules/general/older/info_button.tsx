/*
 * Supplies a green button of 220 by 50 without a caption.
 */
import { GreenButton } from '@/theme';

export default <GreenButton name="info_button" size={[220, 50]} />;
