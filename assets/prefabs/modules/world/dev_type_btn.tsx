/*
 * Gives a bare button, as wide as the column in dev_type.
 */
import { GreenButton } from '@/theme';

/**
 * Caption and click are not set here.
 */
export default <GreenButton name="dev_type_btn" size={[240, 58]} />;
