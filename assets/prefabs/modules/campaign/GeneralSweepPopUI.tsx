import { BlockInput } from '@/engine';
import { GeneralSweepItem } from '@/modules/campaign/sweep/GeneralSweepItem';
import { GeneralSweepItemSkip } from '@/modules/campaign/sweep/GeneralSweepItemSkip';
import { GeneralSweepPopView } from '@/modules/campaign/sweep/GeneralSweepPopView';
import {
  Dim,
  GoldButton,
  INK,
  ListRow,
  Note,
  RedButton,
  Rich,
  ScrollArea,
  Text,
  Well,
} from '@/theme';
import frame from '../common_ui/common_first_ui_item';

const WIDTH = 590;
const LEFT = 22 - WIDTH / 2;

export default (
  <node name="GeneralSweepPopUI" size="full">
    <GeneralSweepPopView _commonFirstUI={frame} />
    <Dim name="mask">
      <BlockInput />
    </Dim>
    <node name="bg" />
    <Rich name="rt" text="" y={250} />
    <Well size={[618, 424]} y={36} />
    <ScrollArea name="sv" size={[WIDTH + 6, 408]} y={36} />
    <ListRow name="item0" size={[WIDTH, 76]} active={false}>
      <GeneralSweepItem />
      <node name="lb1_lb2">
        <Text
          name="lb1"
          size={22}
          color={INK.gold}
          align="left"
          width={220}
          shrink
          x={LEFT}
          y={16}
        />
        <Text name="lb2" align="right" x={130} y={16} />
      </node>
      <Note name="lb0" size={20} align="left" width={230} shrink x={LEFT} y={-17} />
      <Text name="lb3" size={20} align="right" width={170} shrink x={130} y={-17} />
      <RedButton small name="btn" text="#543#" size={[116, 50]} click="fight" x={222} />
    </ListRow>
    <ListRow name="item1" kind="own" size={[WIDTH, 76]} active={false}>
      <GeneralSweepItemSkip />
      <Text name="lb0" size={22} align="left" x={LEFT} />
      <RedButton small name="btn" text="#itemWay.btn0#" size={[116, 50]} click="_onGo" x={222} />
    </ListRow>
    <Note name="tip0" text="#11126#" width={460} y={36} active={false} />
    <Note name="tip1" text="#11128#" width={460} y={36} active={false} />
    <GoldButton name="backBtn" text="#4740#" size={[200, 58]} click="onOnKeySweepClick" y={-228} />
  </node>
);
