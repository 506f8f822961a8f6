import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { GeneralListUI } from '@/modules/general/com/GeneralListUI';
import { INK, ScrollArea, Text, Well } from '@/theme';
import headItem from './GeneralHeadItem';

/** A column of heads beside a dialog's contents, to pick or drag from. */
export default (
  <Well name="general_list_ui" size={[122, 500]}>
    <GeneralListUI
      moduleType={HEAD_MODULE_TYPE.GENERAL_BEAUTY_AUTO_SET}
      _generalPrefab={headItem}
      _listNode="svList/view/content"
    />
    <Text name="lbTitle" text="#161#" color={INK.heading} y={230} />
    <ScrollArea name="svList" size={[110, 456]} y={-14} padding={4} spacing={4} />
  </Well>
);
