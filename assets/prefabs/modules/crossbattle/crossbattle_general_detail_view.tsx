/*
 * Lays out a general's details: picture, head, name, level, soldier icon and a grid of eight
 * titled values, with a kick button and a hidden tooltip. Each value is found by its index in
 * INFOS, so the order of that list is a contract with GeneralDetailView.
 */
import { Sprite } from '@/engine';
import { EnemyPicture } from '@/modules/campaign/prefight/EnemyPicture';
import { GeneralDetailView } from '@/modules/crossbattle/fight/GeneralDetailView';
import { Dim, ListRow, Note, RedButton, Text, Tooltip, Value } from '@/theme';
import frame from '../common_ui/common_first_ui_item';

/** Values in their order; those of the second column have an explanation. */
const INFOS = [
  '#general.info.label2#',
  '#general.info.label3#',
  '#general.info.label4#',
  '#crossBattle.soldiers#',
  '#crossBattle.soldierType#',
  '#crossBattle.occupation#',
  '#6160#',
  '#crossBattle.navy#',
];
/**
 * Rows per column. Index 5 lands in column 1, row 1, at x -298 + 250 = -48 and y 56 - 56 = 0. A
 * different number would also change which values stand in the second column.
 */
const ROWS = 4;

/**
 * The paths info_0/value to info_7/value must match the rows built below from the same list. The
 * tooltip is anchored at its lower left corner, so its label's x of 165 is the middle of its width
 * of 330. It comes last to lie over the rows.
 */
export default (
  <node name="crossbattle_general_detail_view" size="full">
    <GeneralDetailView
      _commonFirstUI={frame}
      _generalInfos={INFOS.map((_, index) => `info_${index}/value`)}
    />
    <Dim />
    <node name="bg" size={[900, 500]} />
    <EnemyPicture name="picture" size={[330, 420]} x={256} y={-8} />
    <node name="head" size={[104, 104]} x={-364} y={148}>
      <node name="border" size="full">
        <Sprite sizing="custom" />
      </node>
      <node name="icon" size={[92, 92]}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Text name="general_name" size={30} align="left" outline={4} x={-296} y={168} />
    <Value name="general_level" size={22} align="left" x={-296} y={128} />
    <node name="soldier_icon" size={[84, 84]} x={20} y={148}>
      <Sprite sizing="custom" />
    </node>
    {INFOS.map((title, index) => (
      <ListRow
        name={`info_${index}`}
        size={[240, 50]}
        x={-298 + Math.floor(index / ROWS) * 250}
        y={56 - (index % ROWS) * 56}
      >
        <Note text={title} align="left" x={-106} />
        <Value name="value" align="right" width={130} shrink x={106} />
      </ListRow>
    ))}
    <RedButton name="kick" text="#7037#" size={[170, 56]} x={-173} y={-192} click="onKickClick" />
    <Tooltip name="tips" size={[330, 130]} anchor={[0, 0]} active={false}>
      <Text name="label" width={298} lineHeight={26} x={165} y={69} />
    </Tooltip>
  </node>
);
