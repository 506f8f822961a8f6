/*
 * The ranking page: tabs at the side, rows with headings and page arrows in the middle, the
 * player's own line below and a card for a player at the right. RankView gets the row as a
 * template to copy, whereas the card, pop, is placed once as it stands. Headings, rows and own
 * line are all centred on 640 and use COLUMNS, which keeps them in line.
 */
import { Layout, Picture } from '@/engine';
import { RankView } from '@/modules/rank/RankView';
import {
  ArrowButton,
  INK,
  ListRow,
  Note,
  ON_PAPER,
  Part,
  RoundButton,
  SideTabs,
  SpeechBubble,
  Text,
  Value,
} from '@/theme';
import row, { COLUMNS, RankColumns } from './rank_item';
import pop from './rank_pop_ui';

/**
 * The order counts: a tab's index makes its path, lists/btn_0 to lists/btn_4, and chosen={1} opens
 * the second one.
 */
const TABS = ['战绩', '等级', '战力', '军团', '贡献'];
/** A place on the screen, from its upper left corner, as the panel counts. */
const inSquare = (x: number, y: number) => ({ x: x - 640, y: 410 - y });
/**
 * The colour comes after ON_PAPER so that it wins over a colour set there.
 */
const HEAD = { size: 20, ...ON_PAPER, color: 0x8d2419 } as const;

/**
 * The rows node has no height and hangs from its upper edge, so Layout lets it grow downwards from
 * 174. A row takes 45 and a gap of 2; eight of them end at 548, above the page arrows at 570.
 */
export default (
  <node name="rank_ui" size={[1224, 568]}>
    <RankView _rankItem={row} _btnAry={TABS.map((_, index) => `lists/btn_${index}`)} />
    <node name="square" size={[1600, 900]} {...inSquare(640, 360)}>
      <Picture sizing="custom" path="ui/scenes/rank/square" />
    </node>
    <SideTabs name="lists" texts={TABS} chosen={1} check="onTab" {...inSquare(84, 172)} />

    <node name="titles" {...inSquare(640, 152)}>
      <Text name="place" text="#rank.place#" x={COLUMNS.place} {...HEAD} />
      <Text name="name" align="left" x={COLUMNS.name} {...HEAD} />
      <Text name="country" text="#rank.country#" x={COLUMNS.country} {...HEAD} />
      <Text name="value" x={COLUMNS.value} {...HEAD} />
    </node>
    <node name="rows" size={[600, 0]} anchor={[0.5, 1]} {...inSquare(640, 174)}>
      <Layout fits spacing={2} />
    </node>
    <node name="pages" {...inSquare(640, 570)}>
      <ArrowButton name="btn_pre" left x={-76} click="_onPreBtn" />
      <Text name="page" size={24} {...ON_PAPER} />
      <ArrowButton name="btn_next" x={76} click="_onNextBtn" />
    </node>

    <node name="self" {...inSquare(640, 652)}>
      <ListRow kind="own" name="rank_item" size={[632, 46]} y={22}>
        <RankColumns ink={{ color: INK.cream }} />
      </ListRow>
      <Note name="type" size={20} align="right" x={-150} y={-24} />
      <Value name="type_value" align="left" x={-136} y={-24} />
      <Note name="rank" size={20} align="right" x={130} y={-24} />
      <Value name="rank_value" align="left" x={144} y={-24} />
    </node>

    <SpeechBubble name="talk" size={[244, 96]} {...inSquare(1116, 262)} />
    <node name="detail_group" {...inSquare(1130, 138)}>
      <Part part="ui/kit/toastBand" name="desc_bg" size={[292, 66]} />
      <node name="desc_icon" size={[22, 22]}>
        <Picture sizing="custom" path="ui/sign/说明" />
      </node>
      <Text name="desc_txt" size={20} width={232} lineHeight={26} x={14} />
    </node>
    <RoundButton name="btn_help" icon="说明" radius={20} click="onHelp" {...inSquare(936, 104)} />
    <node name="pop" {...inSquare(1110, 470)}>
      {pop}
    </node>
  </node>
);
