/*
 * Lays out one sample activity screen as a single element, which main.ts instantiates. Short
 * tables drive the repeated blocks, whose positions, qualities and day numbers come from the
 * index.
 */
import { GoldButton } from '../buttons';
import { ItemFrame } from '../cells';
import { Stamp } from '../marks';
import type { Offering } from '../OfferState';
import {
  ColumnBand,
  DayCell,
  EntryBoard,
  EntryTag,
  Occasion,
  OfferNote,
  OfferRow,
  OfferTitle,
} from '../offers';
import { INK, Text } from '../text';

/**
 * Tags stand 64.5 apart, the height of an EntryTag, so they meet without overlapping: index 0 lies
 * at y 286, index 3 at 92.5.
 */
const ENTRIES = ['上元贺礼', '累计充值', '冲级有礼', '消费返利'];
/**
 * The rows and the day cells both follow this order. Index 1 is ready, in the row at y -87 and in
 * the cell of day 2 at x -238.
 */
const STATES: readonly Offering[] = ['got', 'ready', 'waiting'];
/**
 * Every row shows all of these, but a day cell takes the one at its own index, so there must be at
 * least as many icons as states.
 */
const ICONS = ['images/common/icon/res_1', 'images/common/icon/res_2', 'images/common/icon/res_14'];

/** Parts of activities, sign-ins and draws. */
export default (
  <node name="offers" size="full">
    <Occasion place="lanterns" host="diaochan" gifts="feast" />
    <EntryBoard>
      {ENTRIES.map((text, index) => (
        <EntryTag text={text} y={286 - index * 64.5} />
      ))}
    </EntryBoard>
    <OfferTitle text="上元贺礼" x={-378} y={214} />
    <OfferNote text="活动剩余：5天8时12分36秒" sign="限时" x={-213} y={158} />
    <OfferNote text="已消费1280黄金" width={220} x={76} y={158} />
    <ColumnBand>
      <Text text="领取条件" size={18} color={0xffcc66} x={-232} />
      <Text text="奖励内容" size={18} color={0xffcc66} />
      <Text text="操作" size={18} color={0xffcc66} x={282} />
    </ColumnBand>
    {STATES.map((state, index) => (
      <OfferRow state={state} x={-18} y={9 - index * 96}>
        <Text text={`登录${index + 1}天`} size={24} outline={4} x={-232} />
        <node name="goods">
          {ICONS.map((picture, place) => (
            <ItemFrame
              size={72}
              quality={place + 2}
              picture={picture}
              num="50"
              x={place * 80 - 130}
            />
          ))}
        </node>
        {state === 'ready' && <GoldButton text="领取" size={[142, 56]} x={282} />}
        {state === 'got' && <Stamp text="已领取" x={282} />}
        {state === 'waiting' && <Text text="进行中" size={22} color={INK.sand} x={282} />}
      </OfferRow>
    ))}
    {STATES.map((state, index) => (
      <DayCell
        day={index + 1}
        state={state}
        vip={index === 1 ? 'VIP2' : ''}
        quality={index + 4}
        picture={ICONS[index]}
        num="10"
        x={index * 92 - 330}
        y={-292}
      />
    ))}
  </node>
);
