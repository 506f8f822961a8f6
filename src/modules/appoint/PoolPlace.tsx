import { Button, Picture, type PrefabContent, type PrefabElement, Sprite } from '@/engine';
import {
  Bar,
  GoldButton,
  GreenButton,
  ItemFrame,
  Note,
  ON_PAPER,
  Part,
  Rich,
  RoundButton,
  Text,
  TitlePlaque,
  Value,
  Wave,
} from '@/theme';
import type { Place } from '@/theme/place';
import { LuckBar } from './LuckBar';
import { PoolChest } from './PoolChest';
import { PoolKeeper } from './PoolKeeper';

const WIDTH = 408;
const HEIGHT = 604;
/** Heights by the design pixels from the upper edge of the screen. */
const down = (y: number) => 416 - y;

/** Upper edge of the desk with the chest. */
const DESK = 474;
/** The keeper and his chest are on the left, the wish hangs on the right. */
const LEFT = -62;
const WISH_SIZE = 0.74;
export const WISH_PLACE = { x: 122, y: down(290) } as const;
/** The line below the things that the pool gives. */
export const COUNTS_Y = down(576);

interface PoolPlaceProps {
  name: string;
  title: string;
  /** Picture name of the keeper. */
  keeper: string;
  /** Template of a prize's card. */
  card: PrefabElement;
  /** The picture of what is paid with. */
  money: string;
  /** The quality of what can be wished. */
  wish: number;
  hasLuck?: boolean;
  /** More about the draws that are left. */
  counts?: PrefabContent;
  /** Stands in place of prices and buttons as long as the pool is closed to the player. */
  locked?: PrefabContent;
  /** The panel's class, and what only this pool has. */
  children: PrefabContent;
}

/** Scene of a pool: its keeper with the chest, the wish, and a desk with prices and buttons. */
export const PoolPlace = ({ name, title, keeper, card, money, wish, ...more }: PoolPlaceProps) => (
  <node name={name} size={[WIDTH, HEIGHT]}>
    <node size={[229, 300]} anchor={[0.5, 0]} x={LEFT} y={down(DESK)}>
      <Picture sizing="custom" path={`ui/scenes/figure/${keeper}`} />
      <Wave of="scaleY" />
      <Button click="greet" pressScale={1} />
    </node>
    <Part part="ui/kit/panelPlain" size={[400, 238]} y={down(DESK + 119)} />
    <Wish quality={wish} hasLuck={more.hasLuck} />
    <TitlePlaque text={title} y={down(142)} />
    <node name="rewards" y={down(520)}>
      {[0, 1, 2, 3].map((index) => (
        <ItemFrame name={String(index)} size={64} x={72 * index - 146} />
      ))}
      <RoundButton name="notice" icon="说明" radius={24} click="onNoticeClick" x={154} />
    </node>
    <node name="upLevelNode">
      <Rich name="leftTimes" align="left" x={-178} y={COUNTS_Y} />
      {more.counts}
      <Price name="onePrice" cost="cost" sign="gold" money={money} x={-94} />
      <Price name="tenPrice" cost="costTen" sign="goldTen" money={money} x={94} />
      <GreenButton
        name="one"
        text="#appoint.one#"
        size={[172, 58]}
        click="appoint"
        x={-94}
        y={down(670)}
      />
      <GoldButton
        name="ten"
        text="#dialog.appoint.text12#"
        size={[172, 58]}
        click="appointTen"
        x={94}
        y={down(670)}
      />
    </node>
    {more.locked && (
      <node name="downLevelNode" y={down(632)}>
        {more.locked}
      </node>
    )}
    {more.children}
    <node name="chest" x={LEFT} y={down(DESK - 56)}>
      <node name="lid" size={[212, 139]}>
        <Sprite sizing="custom" />
      </node>
      <PoolChest _cardPb={card} />
    </node>
    <Part
      part="ui/kit/speechBubble"
      name="keeper"
      size={[222, 80]}
      opacity={0}
      x={LEFT + 15}
      y={down(210)}
    >
      <Text name="label" {...ON_PAPER} width={196} lineHeight={25} y={7} />
      <PoolKeeper />
    </Part>
    <Part part="ui/kit/panelPlain" name="tipsNode" size={[400, 358]} y={down(293)} active={false}>
      <Rich
        name="rules"
        width={348}
        lineHeight={30}
        align="left"
        anchor={[0, 1]}
        x={-176}
        y={150}
      />
      {[0, 1].map((column) => (
        <Rich
          name={`chances${column}`}
          lineHeight={30}
          align="left"
          anchor={[0, 0]}
          x={column ? 4 : -176}
          y={-150}
        />
      ))}
      <Button click="onNoticeClick" pressScale={1} />
    </Part>
  </node>
);

/** Paths of the sample prizes. */
export const REWARDS = [0, 1, 2, 3].map((index) => `rewards/${index}`);

interface PriceProps extends Place {
  /** The names of the price's text, and of the picture of what is paid with. */
  cost: string;
  sign: string;
  money: string;
}

const Price = ({ cost, sign, money, ...place }: PriceProps) => (
  <node y={down(618)} {...place}>
    <node name={sign} size={[30, 30]} x={-34}>
      <Picture sizing="custom" path={money} />
    </node>
    <Value name={cost} size={22} align="left" x={-12} />
  </node>
);

/** Wished prize on a card of its own, with the progress of luck. */
const Wish = ({ quality, hasLuck = false }: { quality: number; hasLuck?: boolean }) => (
  <node name="wishing" {...WISH_PLACE}>
    <node size={[158 * WISH_SIZE, 198 * WISH_SIZE]}>
      <Button click="onSupClick" />
      <node size={[226 * WISH_SIZE, 266 * WISH_SIZE]}>
        <Picture sizing="custom" path={`ui/scenes/draw/card/${quality}`} />
      </node>
      <node name="box" size={[70, 70]} y={16}>
        <Sprite sizing="custom" />
      </node>
      <Text name="chooseLabel" size={18} width={100} shrink outline={3} y={-54} />
    </node>
    {hasLuck && (
      <node name="luck" y={-102}>
        <LuckBar />
        <Note text="#appoint.luck#" size={18} outline={3} y={11} />
        <Bar name="luckyBar" width={116} height={18} text="" y={-9} />
      </node>
    )}
    <GreenButton
      small
      name="wish"
      text="#appoint.wish#"
      size={[104, 44]}
      click="onSupClick"
      y={-150}
    />
  </node>
);
