/*
 * Builds a narrow column of heads with a filter button above and a menu of seven toggles beside
 * it. The menu's ground and its toggles are separate siblings at the same place, so both must be
 * shown or hidden together. A toggle reports its choice through onTaskToggle and its click through
 * closeMenu, and the last one is checked at the start.
 */
import { BlockInput, Picture, Toggle, ToggleGroup } from '@/engine';
import { GeneralBeautyListUI } from '@/modules/formation/beauty/GeneralBeautyListUI';
import { INK, ListRow, Panel, Part, ScrollArea, Text, Well } from '@/theme';
import head from './general_beauty_head_item';

/** Attributes that confidants strengthen; the last one stands for all of them. */
const KINDS = ['普通攻击', '普通防御', '计策攻击', '计策防御', '战法攻击', '战法防御', '全部'];
const ROW = [170, 46] as const;
/**
 * Leaves 6 units between rows of 46. Seven rows make a panel of 7 * 52 + 30 = 394, with 18 units
 * free above the first and below the last.
 */
const STEP = 52;
/** The menu opens to the right of the column. */
const MENU = { x: 166, y: 62 } as const;

/**
 * The rows are centred on the menu: index 0 stands at 3 * 52 = 156, index 3 at 0 and index 6 at
 * -156.
 */
export default (
  <Well name="general_beauty_list" size={[122, 560]}>
    <GeneralBeautyListUI _headPrefab={head} />
    <ScrollArea name="svList" size={[110, 488]} y={-30} padding={4} />
    <node name="btnFilter" size={[114, 50]} y={250}>
      <ListRow name="Background" size={[110, 46]}>
        <node name="type" size={[26, 26]} x={-38}>
          <Picture sizing="custom" path="images/modules/general/icon/ui_d_1016_6" />
        </node>
        <Text name="Label" text="#11135#" size={18} width={74} shrink color={INK.gold} x={12} />
      </ListRow>
    </node>
    <Panel name="tcbg" size={[206, KINDS.length * STEP + 30]} {...MENU}>
      <BlockInput />
    </Panel>
    <node name="tc" {...MENU}>
      <ToggleGroup />
      {KINDS.map((kind, index) => (
        <ListRow name={`tog${index}`} size={ROW} y={((KINDS.length - 1) / 2 - index) * STEP}>
          <Part part="ui/kit/listRowSelected" name="checkmark" size={ROW} />
          <Text name="lb" text={kind} />
          <Part part="ui/kit/dim" name="disableSp" size={ROW} opacity={110} active={false} />
          <Toggle
            isChecked={index === KINDS.length - 1}
            click="closeMenu"
            check="onTaskToggle"
            pressScale={1}
          />
        </ListRow>
      ))}
    </node>
  </Well>
);
