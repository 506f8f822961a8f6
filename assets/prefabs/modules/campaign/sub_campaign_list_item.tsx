/*
 * Provides the button for entries of sub_campaign_list.
 */
import { GreenButton } from '@/theme';

/**
 * The width is that of the panel less its padding: 226 - 2 * 18 = 190.
 */
export default <GreenButton name="sub_campaign_list_item" size={[190, 46]} />;
