import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { GeneralListUI } from '@/modules/general/com/GeneralListUI';
import { GoldButton, INK, Note, ScrollArea, Text, Well } from '@/theme';
import headItem from './GeneralHeadItem';

/** List of generals for the choice of the one in a raid. */
export default (
  <Well name="raid_general_list" size={[122, 560]}>
    <GeneralListUI
      moduleType={HEAD_MODULE_TYPE.GENERAL_GENERAL}
      _generalPrefab={headItem}
      _listNode="svList/view/content"
    />
    <Text name="lbTitle" text="#161#" size={20} color={INK.heading} x={-26} y={260} />
    <Note name="lbCount" text="0/1" width={64} shrink x={26} y={260} />
    <ScrollArea name="svList" size={[110, 460]} y={14} padding={4} spacing={4} />
    <GoldButton name="btnSure" small text="#crossBattle.chosen#" y={-250} />
  </Well>
);
