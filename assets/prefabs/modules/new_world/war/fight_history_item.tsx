import { Button, RichText } from '@/engine';
import { FightHistoryItem } from '@/modules/new_world/war/FightHistoryItem';
import { Divider, HeadFrame } from '@/theme';
import { Pic } from '@/theme/Pic';
import { INK } from '@/theme/text';

const WIDTH = 680;
/** Placeholder of two lines, which sets the height of the rows until the first fight is known. */
const TWO_LINES = '　<br/>　';

export default (
  <node name="fight_history_item" anchor={[0.5, 1]} color={INK.cream}>
    <RichText fontSize={21} lineHeight={38} maxWidth={WIDTH} align="left" text={TWO_LINES} />
    <FightHistoryItem />
    <Divider name="line" width={900} />
    <HeadFrame name="head" size={62} x={-346} y={-5} />
    <Pic name="result" path="" size={[56, 56]} x={-420} y={-6} />
    <Pic name="replay" path="ui/sign/swords" size={[40, 40]} x={420} y={-14}>
      <Button click="onReplay" />
    </Pic>
  </node>
);
