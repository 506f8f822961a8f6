/*
 * A reward cell that can be tapped, with three animations for collecting it laid over the goods.
 */
import { Animator, Button, Sprite } from '@/engine';
import { SuppressRebelItem } from '@/modules/colorful_activity/SuppressRebelItem';
import { Part, Text } from '@/theme';

/**
 * Square animation that starts hidden. Its parent getNode is hidden too, so both must be switched
 * on before it shows. Edges of 94 and 130 reach beyond the cell of 72, while 62 stays inside.
 */
const Ani = ({ name, edge }: { name: string; edge: number }) => (
  <node name={name} size={[edge, edge]} active={false}>
    <Sprite sizing="custom" />
    <Animator />
  </node>
);

export default (
  <node name="SuppressRebelItem" size={[72, 72]}>
    <SuppressRebelItem />
    <node name="goods" size={[72, 72]}>
      <Part part="ui/kit/cells/0" name="quality" size={[72, 72]} />
      <node name="spr" size={[63, 63]}>
        <Sprite sizing="custom" />
      </node>
      <Text name="num" size={18} align="right" outline={4} width={62} shrink x={29} y={-21} />
    </node>
    <node name="getNode" active={false}>
      <Ani name="frameAni" edge={94} />
      <Ani name="getFrameAni" edge={130} />
      <Ani name="getGouAni" edge={62} />
    </node>
    <Button click="onTap" />
  </node>
);
