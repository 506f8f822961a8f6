import { BlockInput, Mask, Picture, Sprite } from '@/engine';
import { ArenaChooseGeneralView } from '@/modules/arena/ArenaChooseGeneralView';
import { ArenaSelectedGeneralInfoView } from '@/modules/arena/ArenaSelectedGeneralInfoView';
import { CountUp } from '@/modules/general/com/CountUp';
import { GeneralFigure } from '@/modules/general/com/GeneralFigure';
import {
  DialogFrame,
  Dim,
  GoldButton,
  Note,
  Part,
  Plate,
  ScrollArea,
  Text,
  Title,
  Value,
  ValueBand,
  Well,
} from '@/theme';
import item from './arena_general_item';

const FRAME = [356, 528] as const;

const Fact = ({ name, text, x, y }: { name: string; text: string; x: number; y: number }) => (
  <node name={name} x={x} y={y}>
    <CountUp />
    <Note text={text} align="right" x={-6} />
    <Value name="lbVal" align="left" x={6} />
  </node>
);

export default (
  <node name="arena_choose_general_ui" size="full">
    <ArenaChooseGeneralView _itemPrefab={item} />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="board"
      size={[1010, 590]}
      title="#athletics.choose.title#"
      close="close"
      onClose="close"
    >
      <node name="info" size={FRAME} x={-306}>
        <ArenaSelectedGeneralInfoView />
        <node name="ground" size={[340, 512]}>
          <Mask />
          <node size={[1232, 576]} x={120}>
            <Picture sizing="custom" path="ui/scenes/general/valley" />
          </node>
        </node>
        <node name="figure" size={[340, 512]}>
          <Mask />
          <GeneralFigure />
          <node name="figure" size={[396, 518]} anchor={[0.5, 0]} x={16} y={-214} opacity={0}>
            <Sprite sizing="custom" />
          </node>
        </node>
        <Part part="ui/kit/shade" size={[340, 210]} scale={[1, -1]} y={-152} />
        <Part part="ui/kit/pictureFrame" size={FRAME} />
        <node name="facts">
          <Text name="name" size={26} outline={4} align="left" x={-150} y={-96} />
          <Note name="level" size={20} align="right" x={150} y={-96} />
          <ValueBand width={330} y={-142}>
            <Title text="#60321#" size={26} x={-54} />
          </ValueBand>
          <node name="power" y={-142}>
            <CountUp />
            <Value name="lbVal" size={26} align="left" x={-14} />
          </node>
          <Fact name="leader" text="#general.attr.leader#" x={-106} y={-190} />
          <Fact name="attack" text="#general.attr.attack#" x={0} y={-190} />
          <Fact name="mental" text="#general.attr.mental#" x={106} y={-190} />
        </node>
        <Plate name="nobody" size={[306, 100]}>
          <Note text="#athletics.choose.nobody#" size={22} width={264} lineHeight={34} />
        </Plate>
      </node>
      <Well size={[572, 448]} x={190} y={30} />
      <ScrollArea name="list" size={[556, 432]} layout="rows" spacing={2} x={190} y={30} />
      <GoldButton text="#1696#" size={[170, 58]} x={190} y={-236} click="confirm" />
    </DialogFrame>
  </node>
);
