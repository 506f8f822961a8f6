/*
 * Lays out a page with an altar for wishes on the left and a scroll list of tasks on the right,
 * with buttons to refresh them and to take all. CommandDispatchUI gets the task prefab, from which
 * the rows of the list are made. The grid of wishes hangs from its top edge, so its content sits
 * at -159, half of its height of 318.
 */
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { Button } from '@/engine';
import { CommandDispatchUI } from '@/modules/command/dispatch/CommandDispatchUI';
import { WishAltar } from '@/modules/command/dispatch/WishAltar';
import { Smoke } from '@/modules/main_city/Smoke';
import {
  GoldButton,
  GreenButton,
  INK,
  Part,
  Plate,
  RoundButton,
  ScrollArea,
  Text,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import task from './command_dispatch_task_item';

/** Possible wishes; the last one stands for none. */
const WISHES = '破军 锋矢 鹤翼 偃月 鱼鳞 方圆 雁行 长蛇 衡轭 八门 急行令 随机'.split(' ');
/**
 * Number in the picture path of the first wish. The others count on from it, so index 10 uses 83,
 * and a word inserted into WISHES shifts the pictures after it.
 */
const FIRST_WISH = 73;

/**
 * Places a wish in a grid three wide: index 7 falls in column 1 and row 2, so x is 0 and y is 112
 * - 148 = -36. The same index goes to the click handler, so the order of WISHES decides what a tap
 * reports.
 */
const Wish = ({ index }: { index: number }) => {
  // With twelve words, index 11 fails the test 11 < 11 and takes the picture "any" in place of a
  // number.
  const id = index < WISHES.length - 1 ? FIRST_WISH + index : 'any';
  return (
    <node
      name={`sp${index}`}
      size={[94, 72]}
      x={-98 + (index % 3) * 98}
      y={112 - Math.floor(index / 3) * 74}
    >
      <Pic path={`ui/scenes/dispatch/wish/${id}`} size={[56, 56]} y={9} />
      <Text text={WISHES[index]} size={19} y={-27} />
      <Button click={`_prayMaterialClickEvent:${index}`} />
    </node>
  );
};

/** Every task is a strip of a long scroll with its own road; a censer carries the player's wish upwards. */
export default (
  <TradePlace name="CommandDispatchUI" scene="ui/scenes/dispatch/altar">
    <CommandDispatchUI _taskPrefab={task} />
    <node name="prayNode" {...onPage(174, 246)}>
      <WishAltar />
      <node name="smoke" y={-150}>
        <Smoke life={4000} height={230} drift={20} size={0.4} />
        {[0, 1, 2, 3, 4].map(() => (
          <Pic path="ui/scenes/tower/mist" size={[420, 120]} />
        ))}
      </node>
      <node name="float">
        <Wave of="y" />
        <Pic name="curSp" path="" size={[170, 170]} />
      </node>
      <node name="btn" size={[300, 420]} y={-110}>
        <Button click="_prayBtnClickEvent" pressScale={1} />
      </node>
      <Plate name="plate" size={[190, 44]} y={-110}>
        <Text name="lb" size={22} color={INK.gold} />
      </Plate>
      <node name="laySp" size={[320, 318]} anchor={[0.5, 1]} y={-139}>
        <Part part="ui/kit/panelPlain" size={[320, 318]} y={-159} />
        <node name="lay" y={-159}>
          {WISHES.map((_, index) => (
            <Wish index={index} />
          ))}
        </node>
      </node>
    </node>
    <RoundButton
      name="helpBtn"
      radius={20}
      icon="help"
      click="_helpBtnClickEvent"
      {...onPage(310, 158)}
    />
    <node name="content">
      <node name="taskNode">
        <ScrollArea name="list" size={[928, 522]} spacing={4} {...onPage(808, 389)} />
        <GreenButton
          name="refreshBtn"
          text="#command.dispatch.refresh#"
          size={[150, 54]}
          click="_refreshBtnClickEvent"
          {...onPage(994, 682)}
        />
        <GoldButton
          name="onekeyBtn"
          text="#command.dispatch.takeAll#"
          size={[180, 54]}
          click="_onekeyClickEvent"
          {...onPage(1174, 682)}
        />
      </node>
    </node>
  </TradePlace>
);
