/*
 * Tooltip around one rich text, 300 wide, left aligned and anchored at its middle.
 */
import { TextTipsItem } from '@/modules/tips/TextTipsItem';
import { Rich, Tooltip } from '@/theme';

export default (
  <Tooltip name="text_tips_item">
    <TextTipsItem />
    <Rich name="des" lineHeight={30} width={300} align="left" anchor={[0.5, 0.5]} />
  </Tooltip>
);
