import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Layout, Mask, ScrollView } from '@/engine';
import { GeneralListUI } from '@/modules/general/com/GeneralListUI';
import { CopyGeneralList } from '@/modules/pre_fight/CopyGeneralList';
import { arrowsOf, PanelArrow } from '@/modules/pre_fight/PanelArrow';
import { INK, Note, Part, Text } from '@/theme';
import headItem from '../general/com/GeneralHeadItem';

const WIDTH = 520;
const HEIGHT = 142;
const LIST_WIDTH = WIDTH - 28;
const LIST_HEIGHT = 102;
/**
 * Heads side by side hang so far below the middle of what holds them. That is the list's content itself, which draws
 * only what is in view.
 */
const HANGING = 66;

/** Closed it lies beyond the left edge of the screen, and only its arrow shows. */
export default (
  <node name="general_list_ui" size={[WIDTH, HEIGHT]} anchor={[1, 0]} x={-640} y={-360}>
    <CopyGeneralList _arrow={arrowsOf('left')} />
    <GeneralListUI
      moduleType={HEAD_MODULE_TYPE.BATTLE_PRE_FORMATION}
      _generalPrefab={headItem}
      _listNode="svList/view/content"
    />
    <Part part="ui/kit/panelPlain" size="full" />
    <Text text="#161#" size={20} color={INK.heading} align="left" x={18 - WIDTH} y={122} />
    <Note text="#7277#" align="left" x={68 - WIDTH} y={122} />
    <node name="svList" size={[LIST_WIDTH, LIST_HEIGHT]} x={-WIDTH / 2} y={58}>
      <ScrollView horizontal vertical={false} straightness={2.5} />
      <node name="view" size="full">
        <Mask />
        <node
          name="content"
          size={[0, LIST_HEIGHT]}
          anchor={[0, 0.5 + HANGING / LIST_HEIGHT]}
          x={-LIST_WIDTH / 2}
          y={HANGING}
        >
          <Layout type="horizontal" fits spacing={5} />
        </node>
      </node>
    </node>
    <PanelArrow way="right" x={16} y={70} />
  </node>
);
