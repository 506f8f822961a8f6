/*
 * Gives the theme's toast band its node name and adds nothing else.
 */
import { ToastBand } from '@/theme';

export default <ToastBand name="toast_ui" />;
