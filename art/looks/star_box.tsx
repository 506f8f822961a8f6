/*
 * Draws an event with ten rewards round a star box, in two forms chosen by the "turns" flag. The
 * flag picks title, backdrop, size of the frames and the function that turns a slot into a place;
 * the dial also gets a pointer, a plate with points and a shop button. GreatEvent supplies the
 * surroundings and takes the rest as children. The column of chests and the lower bar are the same
 * in both forms.
 */
import {
  GoldButton,
  GreenButton,
  INK,
  ItemFrame,
  Part,
  Plate,
  Pulse,
  RedDot,
  Rich,
  RoundButton,
  Text,
} from '@/theme';
import { ARCH, archPlace, DIAL, dialPlace } from '@/modules/seven_star_box/sky';
import { at, LowerEdge, Pic } from './kit';
import { GreatEvent } from './sacrifice';

/**
 * The index is the slot given to archPlace or dialPlace, so the order decides where a reward
 * stands, and both functions must have a place for slots 0 to 9. Each row is picture, quality and
 * number. For the things, the quality repeats the last part of the path; the ingots have no such
 * part and get theirs by hand.
 */
const REWARDS = [
  ['ui/things/stoneB/3', 3, '5'],
  ['ui/things/1232/5', 5, '2'],
  ['ui/things/1403/7', 7, '3'],
  ['ui/things/842/6', 6, '1'],
  ['ui/things/110/7', 7, '1'],
  ['ui/things/211/7', 7, '1'],
  ['ui/things/gem/6', 6, '5'],
  ['ingot/gold', 4, '888'],
  ['ui/things/stoneA/5', 5, '3'],
  ['ingot/silver', 2, '50万'],
] as const;

/**
 * Listed from top to bottom, 82 apart: the third stands at 262 + 2 * 82 = 426. An opened chest is
 * faded and captioned, a ready one blazes and wears a red dot, and a shut one is drawn plainly at
 * full strength.
 */
const CHESTS = [
  ['1208/5', 'got'],
  ['1205/4', 'ready'],
  ['1207/5', 'shut'],
  ['1206/6', 'shut'],
  ['1222/7', 'shut'],
] as const;

/** Ten rewards round the box: on an arch, or on a dial with a pointer. */
export const StarBox = ({ turns = false }) => (
  <GreatEvent
    chosen={0}
    text={turns ? '七星转盘' : '七星宝盒'}
    time="剩余时间：3天06时25分08秒"
    picture={`ui/scenes/star_box/${turns ? 'dial' : 'night'}`}
  >
    {REWARDS.map(([picture, quality, num], slot) => (
      <ItemFrame
        size={turns ? 84 : 88}
        picture={picture}
        quality={quality}
        num={num}
        {...at(...(turns ? dialPlace : archPlace)(slot))}
      />
    ))}
    {turns ? (
      <>
        <Pic
          path="ui/scenes/star_box/pointer"
          size={[400, 400]}
          angle={-108}
          {...at(DIAL.x, DIAL.y)}
        />
        <Pic path="ui/scenes/star_box/box" size={[136, 97]} {...at(DIAL.x, DIAL.y - 4)} />
        <Plate size={[150, 36]} {...at(1192, 616)}>
          <Text text="积分：" size={19} color={INK.sand} align="left" x={-64} />
          <Text text="1,260" size={22} color={INK.gold} align="right" x={64} />
        </Plate>
      </>
    ) : (
      <Pic path="ui/scenes/star_box/box" size={[344, 246]} {...at(ARCH.x, 512)} />
    )}

    <Part part="ui/kit/panelPlain" size={[112, 430]} {...at(296, 428)} />
    {CHESTS.map(([chest, state], index) => (
      <node {...at(296, 262 + index * 82)}>
        {state === 'ready' && (
          <Pic path="ui/scenes/boards/blaze" size={[150, 150]}>
            <Pulse />
          </Pic>
        )}
        <Pic
          path={`ui/things/${chest}/bare`}
          size={[76, 76]}
          opacity={state === 'got' ? 150 : 255}
        />
        {state === 'ready' && <RedDot x={38} y={28} />}
        {state === 'got' && <Text text="已开启" size={18} outline={4} y={-24} />}
      </node>
    ))}

    <LowerEdge y={664} />
    <Rich
      text="再消耗<color=#ffe9a8>60</color>黄金，可开启下一宝箱"
      size={19}
      align="left"
      {...at(246, 692)}
    />
    <Plate size={[132, 40]} {...at(802, 690)}>
      <Pic path="ui/things/1441/6/bare" size={[62, 62]} x={-62} y={4} />
      <Text text="X10" size={26} color={INK.gold} x={14} />
    </Plate>
    <GreenButton text="购买钥匙" size={[170, 58]} {...at(966, 688)} />
    <GoldButton text="自动开启" size={[190, 58]} {...at(1164, 688)} />
    <RoundButton radius={29} colour="blue" icon="日志" caption="记录" {...at(1232, 110)} />
    <RoundButton radius={29} icon="help" caption="说明" {...at(1232, 198)} />
    {turns && (
      <RoundButton radius={29} colour="purple" icon="兑换" caption="商店" {...at(1232, 286)} />
    )}
  </GreatEvent>
);

/**
 * Without "turns" the flag falls back to false, so the default picture is the arch. The dial has
 * to be asked for through the named export.
 */
export default <StarBox />;
