/*
 * Builds the ranking dialog with two full-size panels in the same place, one for the nations and
 * one for the donors. Tabs above them report to `onTab`; both panels are active in this markup.
 * Positions are given as screen coordinates and turned into dialog coordinates by `at`. The
 * scripts receive node names and paths built from the same tables as the nodes, so both sides
 * change together.
 */
import { Button, Layout, Mask } from '@/engine';
import { COLUMN } from '@/modules/sacrifice/column';
import { NationBar } from '@/modules/sacrifice/NationBar';
import { NationBox } from '@/modules/sacrifice/NationBox';
import { SacrificeRankNationPanel } from '@/modules/sacrifice/SacrificeRankNationPanel';
import { SacrificeRankSelfPanel } from '@/modules/sacrifice/SacrificeRankSelfPanel';
import { SacrificeRankUI } from '@/modules/sacrifice/SacrificeRankUI';
import {
  ArrowButton,
  DialogFrame,
  Dim,
  ListRow,
  Note,
  Part,
  Plate,
  Pulse,
  RedDot,
  Seal,
  Text,
  Title,
  TopTabs,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import row from './SacrificeRankSelfItem';

/**
 * Ends in a slash because picture paths are appended directly.
 */
const SCENE = 'ui/scenes/sacrifice/';
/** Middle of the dialog on the screen. */
const [MIDDLE_X, MIDDLE_Y] = [640, 398];
/**
 * Turns a screen position, with y growing downwards, into one relative to the dialog's middle,
 * with y growing upwards: (500, 152) becomes (-140, 246). Use it for nodes whose parent sits at
 * that middle; deeper nodes take local offsets.
 */
const at = (x: number, y: number) => ({ x: x - MIDDLE_X, y: MIDDLE_Y - y });
/** Lower edge of the columns. */
const FOOT = 600;

/**
 * Node name, picture name, letter and colour of each nation. The order sets the columns from left
 * to right, at screen x 350, 638 and 926, and also the order of the nodes handed to
 * `SacrificeRankNationPanel`.
 */
const NATIONS = [
  ['shuBar', 'shu', '蜀', 'green'],
  ['wuBar', 'wu', '吴', 'red'],
  ['weiBar', 'wei', '魏', 'blue'],
] as const;
/**
 * Number colours of the first, second and third donor. The length also sets how many rows a column
 * has, and it must match `BOXES`, from which the paths to those rows are built.
 */
const PLACES = [0xffd24a, 0xdfe6e8, 0xe0a070];
/**
 * Numbers the chests and threshold lines, and also the donor rows in paths such as `row_1/name1`.
 * A fourth entry would need a fourth colour in `PLACES` and pictures for its chest.
 */
const BOXES = [1, 2, 3];
/** Distance of a column's labels to its right. */
const BESIDE = 136;

/**
 * The coloured bar starts one full height below its window, where the mask hides it, so a column
 * is empty at first and fills as the bar rises. The surface lies outside the window and is not
 * clipped; it starts at the lower edge. The threshold lines have no height of their own here and
 * begin at the middle. Subtracting half the column height from `FOOT` puts the column's lower edge
 * at 600.
 */
const Columns = () =>
  NATIONS.map(([name, nation, letter, colour], index) => (
    <node name={name} {...at(350 + index * 288, FOOT - COLUMN.height / 2)}>
      <NationBar
        _names={BOXES.map((place) => `row_${place}/name${place}`)}
        _lines={BOXES.map((box) => `line_${box}`)}
      />
      <node name="progressBar" size={[COLUMN.width, COLUMN.height]}>
        <Pic path={`${SCENE}well`} size={[COLUMN.width + 44, COLUMN.height + 28]} />
        <node name="window" size={[COLUMN.width, COLUMN.height]}>
          <Mask />
          <Pic
            name="bar"
            path={`${SCENE}given/${nation}`}
            size={[COLUMN.width, COLUMN.height]}
            y={-COLUMN.height}
          />
        </node>
        <Pic name="surface" path={`${SCENE}surface`} size={[104, 104]} y={-COLUMN.height / 2} />
      </node>
      {BOXES.map((box) => (
        <Pic name={`line_${box}`} path={`${SCENE}threshold`} size={[288, 6]} x={56} />
      ))}
      <Part part={`ui/kit/rounds/${colour}`} size={[76, 76]} x={BESIDE} y={120} />
      <Title text={letter} size={42} x={BESIDE} y={120} />
      <Seal name="first" text="首" size={[32, 32]} active={false} x={BESIDE + 36} y={144} />
      {PLACES.map((color, place) => (
        <ListRow name={`row_${place + 1}`} size={[164, 42]} x={BESIDE} y={38 - place * 48}>
          <Text text={String(place + 1)} size={22} color={color} align="left" x={-70} />
          <Text name={`name${place + 1}`} size={20} width={118} shrink x={16} />
        </ListRow>
      ))}
      <Value name="valLb" size={26} width={170} shrink x={BESIDE} y={-142} />
    </node>
  ));

/**
 * The bar's origin lies at the foot of the columns, so heights measured from it compare directly
 * with theirs. The chests get no position here and share that origin until they are placed.
 * `_lids` expects the shut picture before the open one. The button area of 96 by 116 is shifted
 * down by 10, so it covers the plate under the chest as well.
 */
const Chests = () => (
  <node name="leftBar" {...at(196, FOOT)}>
    <Note name="valLb" size={20} />
    {BOXES.map((box) => (
      <node name={`box${box}`} size={[96, 96]}>
        <NationBox _lids={['shut', 'open'].map((lid) => `${SCENE}chest/${box}/${lid}`)} />
        <Pic name="eff" path="ui/scenes/boards/blaze" size={[150, 150]}>
          <Pulse />
        </Pic>
        <Pic name="icon" path="" size={[88, 88]} />
        <RedDot name="redPoint" x={42} y={32} />
        <Plate name="plate" size={[90, 30]} y={-50}>
          <Value name="val" size={20} width={82} shrink />
        </Plate>
        <node name="button" size={[96, 116]} y={-10}>
          <Button click={`_onClickBtn:box${box}`} />
        </node>
      </node>
    ))}
  </node>
);

/**
 * The paths given to the panel are relative to this node, as in `leftBar/box1`, so moving or
 * renaming a chest's parent breaks them. `curIcon` and `closeIcon` occupy the same spot and both
 * start visible.
 */
const Nations = () => (
  <node name="nationPanel" size="full">
    <SacrificeRankNationPanel
      _nationNodeArr={NATIONS.map(([name]) => name)}
      _boxNodeArr={BOXES.map((box) => `leftBar/box${box}`)}
    />
    <ArrowButton left name="btnLeft" click="_onClickBtn:btnLeft" {...at(500, 152)} />
    <Seal name="curIcon" text="今" size={[34, 34]} {...at(552, 152)} />
    <Seal name="closeIcon" text="结" size={[34, 34]} {...at(552, 152)} />
    <Value name="activityTimeLb" size={21} width={370} shrink {...at(766, 153)} />
    <ArrowButton name="btnRight" click="_onClickBtn:btnRight" {...at(980, 152)} />
    <Columns />
    <Chests />
    <Note text="#sacrifice.box.hint#" {...at(640, 656)} />
  </node>
);

/** Two columns of donors, each with its heads. */
const SIDES = [
  ['Left', 386],
  ['Right', 894],
] as const;

/**
 * Side names build the node names, giving `leftBg`, `titleLeft` and `rankLeft`. The lists are
 * anchored at the top and grow downwards from 232. With rows of 34 and gaps of 2, ten rows take
 * 358 of the 368 down to the well's edge, and nothing here clips an eleventh.
 */
const Donors = () => (
  <node name="SacrificeRankSelfPanel" size="full">
    <SacrificeRankSelfPanel _rowPrefab={row} />
    <node name="nationBar" {...at(640, 152)}>
      <ArrowButton left name="btnLeft" click="_onTurn:-1" x={-110} />
      <Title name="nationName" size={32} />
      <ArrowButton name="btnRight" click="_onTurn:1" x={110} />
    </node>
    {SIDES.map(([side, x]) => (
      <>
        <Part
          part="ui/kit/well"
          name={`${side.toLowerCase()}Bg`}
          size={[500, 404]}
          {...at(x, 398)}
        />
        <node name={`title${side}`} {...at(x, 214)}>
          <Note name="rank" text="#825#" x={-206} />
          <Note name="name" text="#6244#" x={-40} />
          <Note name="donate" text="#7641#" x={164} />
        </node>
        <node name={`rank${side}`} size={[490, 0]} anchor={[0.5, 1]} {...at(x, 232)}>
          <Layout type="vertical" fits spacing={2} />
        </node>
      </>
    ))}
    <Note name="empty" text="#sacrifice.rank.empty#" size={22} {...at(640, 398)} />
    <node name="own" {...at(640, 628)}>
      <Note text="#7647#" align="left" x={-490} />
      <Value name="donateLb" size={22} align="left" width={170} shrink x={-380} />
      <Note text="#17001#" align="left" x={-180} />
      <Value name="rankLb" size={22} align="left" width={110} shrink x={-84} />
      <Note name="hintText" text="#7713#" align="right" width={430} shrink x={506} />
    </node>
  </node>
);

/** Ranking of the nations and of their donors, with the chests that each nation has reached. */
export default (
  <node name="sacrifice_rank_view" size="full">
    <SacrificeRankUI />
    <Dim />
    <DialogFrame
      name="panel"
      size={[1120, 600]}
      title="#sacrifice.rank#"
      close="btnClose"
      onClose="onClose"
      y={360 - MIDDLE_Y}
    >
      <TopTabs
        name="tabs"
        texts={['#sacrifice.rank.nations#', '#sacrifice.rank.lords#']}
        check="onTab"
        {...at(162, 150)}
      />
      <Nations />
      <Donors />
    </DialogFrame>
  </node>
);
