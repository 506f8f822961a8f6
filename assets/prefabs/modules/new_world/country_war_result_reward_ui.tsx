/*
 * Shows the rewards of a war in two titled rows of cells over a scene with the lords. Cells and
 * rows are generated from the constants below, and the view gets the cells as node paths, so
 * names, paths and positions have to agree. One button returns to the previous page and the other
 * collects.
 */
import { onScreen } from '@/core/common/onScreen';
import { BlockInput } from '@/engine';
import { CountryWarResultRewardView } from '@/modules/new_world/war/CountryWarResultRewardView';
import { Lords } from '@/modules/new_world/war/Lords';
import { RewardCell } from '@/modules/new_world/war/RewardCell';
import {
  Appear,
  CloseButton,
  GoldButton,
  GreenButton,
  Heading,
  ItemFrame,
  Panel,
  Text,
  TitlePlaque,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Used both for the paths given to the view and for the node names: cell 5 becomes
 * panel/item_cell_5. Renaming the panel or a cell breaks the paths.
 */
const CELLS = [0, 1, 2, 3, 4, 5, 6, 7];
/**
 * Four cells per row at -210, -70, 70 and 210, centred on the panel.
 */
const [LEFT, STEP] = [-210, 140];
/**
 * Each entry gives a heading's height and that of its cells. Cells 0 to 3 use the first entry and
 * 4 to 7 the second, so cell 5 lands at x = -210 + 140 * 1 = -70 and y = -84.
 */
const ROWS = [
  { text: '个人战功', y: 172, cells: 90 },
  { text: '国家战功', y: -2, cells: -84 },
] as const;

/** Rewards of a war, carried on the winner's litter. */
export default (
  <node name="country_war_result_reward_ui" size="full">
    <CountryWarResultRewardView _itemCells={CELLS.map((cell) => `panel/item_cell_${cell}`)} />
    <BlockInput />
    <node name="bg" size="full" />
    <Lords
      size={[2160, 1215]}
      fieldX={270}
      fieldY={-31}
      {...onScreen(640, 196)}
      apart={488}
      scale={0.98}
    >
      {[142, 1138].map((x) => (
        <Pic path="ui/scenes/nation/treasure" size={[272, 128]} {...onScreen(x, 634)} />
      ))}
    </Lords>
    <Panel name="panel" size={[700, 470]} {...onScreen(640, 464)}>
      <Appear />
      <BlockInput />
      <TitlePlaque text="国战奖励" y={234} />
      <CloseButton click="disposeSelf" x={342} y={226} />
      {ROWS.map(({ text, y }) => (
        <Heading text={text} width={640} y={y} />
      ))}
      {ROWS.map(({ y }, row) => (
        <Text
          name={`reward_desc_${row}`}
          size={20}
          align="right"
          width={440}
          shrink
          x={306}
          y={y}
        />
      ))}
      {CELLS.map((cell) => (
        <ItemFrame
          name={`item_cell_${cell}`}
          size={104}
          x={LEFT + STEP * (cell % 4)}
          y={ROWS[cell < 4 ? 0 : 1].cells}
        >
          <RewardCell />
        </ItemFrame>
      ))}
      <GreenButton
        name="return_btn"
        text="返回前页"
        size={[190, 58]}
        click="_onReturnBtn"
        x={-120}
        y={-190}
      />
      <GoldButton name="get_btn" text="领取" size={[220, 66]} click="onGet" x={120} y={-190} />
    </Panel>
  </node>
);
