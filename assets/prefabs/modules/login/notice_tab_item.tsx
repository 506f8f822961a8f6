/*
 * Builds a notice tab with two looks, one for chosen and one for not chosen.
 */
import { NoticeTabItemView } from '@/modules/login/NoticeTabItemView';
import { Part, Text } from '@/theme';

/**
 * Both looks hold their own lblText, so a title must be set on both.
 */
export default (
  <node name="notice_tab_item" size={[190, 54]}>
    <NoticeTabItemView />
    <Part part="ui/kit/tabs/sideSelected" name="spChoose" size="full" active={false}>
      <Text name="lblText" size={22} color={0xffffcc} outline={3} width={170} shrink />
    </Part>
    <Part part="ui/kit/tabs/side" name="spUnChoose" size="full">
      <Text name="lblText" size={22} color={0x78a3a1} outline={3} width={170} shrink />
    </Part>
  </node>
);
