import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Layout } from '@/engine';
import { GeneralListUI } from '@/modules/general/com/GeneralListUI';
import { CopyGeneralList } from '@/modules/pre_fight/CopyGeneralList';
import { arrowsOf, PanelArrow } from '@/modules/pre_fight/PanelArrow';
import { INK, Note, Part, ScrollArea, Text } from '@/theme';
import headItem from '../general/com/GeneralHeadItem';

const WIDTH = 520;
const HEIGHT = 142;
/** Heads side by side hang so far below what holds them. */
const HANGING = 66;

/** Closed it lies beyond the left edge of the screen, and only its arrow shows. */
export default (
  <node name="general_list_ui" size={[WIDTH, HEIGHT]} anchor={[1, 0]} x={-640} y={-360}>
    <CopyGeneralList _arrow={arrowsOf('left')} />
    <GeneralListUI
      moduleType={HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION}
      _generalPrefab={headItem}
      _listNode="svList/view/content/heads"
    />
    <Part part="ui/kit/panelPlain" size="full" />
    <Text text="#161#" size={20} color={INK.heading} align="left" x={18 - WIDTH} y={122} />
    <Note text="#7277#" align="left" x={68 - WIDTH} y={122} />
    <ScrollArea name="svList" horizontal size={[WIDTH - 28, 102]} x={-WIDTH / 2} y={58}>
      <node name="heads" anchor={[0, 0.5]} y={HANGING}>
        <Layout type="horizontal" fits spacing={5} />
      </node>
    </ScrollArea>
    <PanelArrow way="right" x={16} y={70} />
  </node>
);
