/*
 * Dialog for choosing a general: details and figure of the current one on the left, a grid of
 * arena_general_item cells and the confirm button on the right. ArenaChooseGeneralView gets the
 * cell prefab, while ArenaSelectedGeneralInfoView sits on the info panel. The facts plate and the
 * nobody plate are separate nodes for a general and for none.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { Mask, Picture, Sprite } from '@/engine';
import { ArenaChooseGeneralView } from '@/modules/arena/ArenaChooseGeneralView';
import { ArenaSelectedGeneralInfoView } from '@/modules/arena/ArenaSelectedGeneralInfoView';
import { CountUp } from '@/modules/general/com/CountUp';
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
  Well,
} from '@/theme';
import item from './arena_general_item';

/**
 * The masked pictures are 340 by 512, leaving 8 on each side for the frame drawn over them.
 */
const FRAME = [356, 528] as const;

/**
 * A label ending at -6 and a value starting at -2 meet near the node's x. The number is named
 * lbVal, as in the power node, which also carries a CountUp.
 */
const Fact = ({ name, text, x }: { name: string; text: string; x: number }) => (
  <node name={name} x={x} y={-44}>
    <CountUp />
    <Note text={text} align="right" x={-6} />
    <Value name="lbVal" align="left" width={54} shrink x={-2} />
  </node>
);

/**
 * The inner figure starts at opacity 0, so it stays unseen until something raises it. Five cells
 * of 108 with gaps of 2 take 548 of the list's 556.
 */
export default (
  <node name="arena_choose_general_ui" size="full">
    <ArenaChooseGeneralView _itemPrefab={item} />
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
        <Part part="ui/kit/pictureFrame" size={FRAME} />
        <Plate name="facts" size={[324, 148]} y={-178}>
          <Text name="name" size={26} align="left" x={-146} y={46} />
          <Note name="level" size={20} align="right" x={146} y={46} />
          <node name="power" x={-22} y={4}>
            <CountUp />
            <Title text="#60321#" size={26} align="right" x={-4} />
            <Value name="lbVal" size={28} align="left" x={12} />
          </node>
          <Fact name="leader" text="#general.attr.leader#" x={-102} />
          <Fact name="attack" text="#general.attr.attack#" x={0} />
          <Fact name="mental" text="#general.attr.mental#" x={102} />
        </Plate>
        <Plate name="nobody" size={[306, 100]}>
          <Note text="#athletics.choose.nobody#" size={22} width={264} lineHeight={34} />
        </Plate>
      </node>
      <Well size={[572, 448]} x={190} y={30} />
      <ScrollArea name="list" size={[556, 432]} layout="rows" spacing={2} x={190} y={30} />
      <GoldButton name="confirm" text="#1696#" size={[170, 58]} x={190} y={-236} click="confirm" />
    </DialogFrame>
  </node>
);
