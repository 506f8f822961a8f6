/*
 * Lays out the sliding list of counters and the board of buttons at the left edge, which
 * NewWorldLeftBar then fills and switches. Tables drive the rows: a counter takes its node name
 * and title from COUNTERS, and a tap handler if WAYS has its name. The component finds labels by
 * paths such as list/slide/layout/item0/lb1, so a node can be renamed only together with its path
 * there.
 */
import { Align, Button, Layout, type PrefabHandler } from '@/engine';
import { SignButton } from '@/modules/main_city/SignButton';
import { ArrowButton, Note, Part, Stripe, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { BELOW_NOTCH } from '@/theme/place';
import { NewWorldLeftBar } from './NewWorldLeftBar';

/**
 * The order has to be that of the country ids from 1 up, because a city of country 2 is counted in
 * the second label.
 */
const COUNTRIES = [
  ['shu', '#tower.country.su#', 0x7cd096],
  ['wu', '#tower.country.wu#', 0xff9070],
  ['wei', '#tower.country.wei#', 0x8cc4f0],
] as const;

/** Names of the counters; that of the war changes with its phase. */
const COUNTERS = [
  ['item0', '#11090#'],
  ['item1', '#11091#'],
  ['item2', '#11092#'],
  ['item3', '#11093#'],
  ['item4', '#11094#'],
  ['item5', '#newworld.tip.17#'],
  ['season', ''],
] as const;
/** Counters that open a screen when tapped. */
const WAYS: Partial<Record<string, PrefabHandler>> = { item0: 'onResource', season: 'onSeason' };
/**
 * The list stands 4 from the edge, so the panel reaches from 4 to 216, and the fold to -216 takes
 * it just off the screen.
 */
const WIDTH = 212;
const STEP = 27;
/**
 * The nations and seven counters make eight rows: 8 * 27 + 28 = 244, with a margin of 14 at both
 * ends.
 */
const HEIGHT = (COUNTERS.length + 1) * STEP + 28;

/** Bar at the left edge with the player's counters in the new world. */
export const LeftBar = () => (
  <node name="leftBar" size="full">
    <NewWorldLeftBar
      _cities={COUNTRIES.map(([country]) => `list/slide/layout/nations/${country}/count`)}
    />
    <node name="list">
      <Align left={4} top={120} />
      <node name="slide">
        <Part
          part="ui/kit/panelPlain"
          name="layout"
          size={[WIDTH, HEIGHT]}
          x={WIDTH / 2}
          y={-HEIGHT / 2}
        >
          <Nations />
          {COUNTERS.map(([name, title], index) => (
            <Counter name={name} title={title} y={rowAt(index + 1)} />
          ))}
        </Part>
        <ArrowButton name="btn" scale={[-0.8, 0.8]} x={WIDTH + 14} y={-34} click="onFold" />
      </node>
    </node>
    <Board />
  </node>
);

/**
 * Middle of a row, seen from the panel's centre: row 0 lies at 122 - 14 - 13.5 = 94.5, row 7 at
 * -94.5.
 */
const rowAt = (index: number) => HEIGHT / 2 - 14 - (index + 0.5) * STEP;

/** Number of cities of each country. */
const Nations = () => (
  <node name="nations" y={rowAt(0)}>
    {COUNTRIES.map(([country, name, color], index) => (
      <node name={country} x={(index - 1) * 62}>
        <Text text={name} size={20} color={color} align="right" x={-4} />
        <Text name="count" size={20} align="left" x={2} />
      </node>
    ))}
  </node>
);

/**
 * The component writes the value into lb1, and for the war and the season the title into lb0 too.
 */
const Counter = ({ name, title, y }: { name: string; title: string; y: number }) => (
  <node name={name} size={[WIDTH - 28, STEP]} y={y}>
    <Stripe size={[WIDTH - 28, STEP - 1]} />
    <Note name="lb0" text={title} size={19} align="left" x={24 - WIDTH / 2} />
    <Text name="lb1" size={19} align="right" x={WIDTH / 2 - 24} />
    {name in WAYS && <Button click={WAYS[name]} />}
  </node>
);

/** Buttons for the places of the new world, beside the one that leads home. */
const Board = () => (
  <node name="board">
    <Align left={0} bottom={0} />
    <Part
      part="ui/kit/menuBoard"
      name="bg"
      size={[432 + BELOW_NOTCH, 84]}
      anchor={[1, 0]}
      scale={[-1, 1]}
      x={-BELOW_NOTCH}
    >
      <FitAround around="row" room={154 + BELOW_NOTCH} />
    </Part>
    <node name="row" size={[354, 50]} anchor={[0, 0.5]} x={105} y={50}>
      <Layout type="horizontal" fits spacing={26} />
      <SignButton name="areaBtn" sign="城池" caption="郡县" click="onArea" />
      <SignButton name="resourceBtn" sign="农田" caption="资源" click="onResource" />
      <SignButton name="saveBtn" sign="阵" caption="存阵" />
      <SignButton name="rankBtn" sign="排行" caption="排行" />
      <SignButton name="descBtn" sign="帮助" caption="帮助" />
    </node>
  </node>
);
