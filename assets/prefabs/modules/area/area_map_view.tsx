import { ScaleDrag } from '@/core/common/ScaleDrag';
import { Align, Sprite } from '@/engine';
import { AreaView } from '@/modules/area/AreaView';
import { Note, Part, RoundButton, Text, Title } from '@/theme';

/** Beside the letters of the player. */
const MIDDLE = 26;

const Turn = ({ name, side, click }: { name: string; side: -1 | 1; click: string }) => (
  <RoundButton name={name} radius={26} x={MIDDLE + side * 196} active={false} click={click}>
    <Align top={72} />
    <Part part="ui/kit/arrow" size={[22, 30]} scale={[side, 1]} x={side * 2} />
  </RoundButton>
);

export default (
  <node name="area_map_view" size="full">
    <ScaleDrag map="map" minScale={0.5} defaultScale={0.5} maxScale={1.4} />
    <AreaView />
    <node name="map" size={[2000, 1200]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/titlePlaque" name="title" size={[330, 62]} x={MIDDLE}>
      <Align top={67} />
      <Title name="name" size={36} width={190} x={-18} y={1} />
      <Text name="page_num" size={24} outline={4} outlineColor={0x5a130d} x={96} />
      <Note text="页" x={120} />
    </Part>
    <Turn name="front_page" side={-1} click="onFrontPage" />
    <Turn name="next_page" side={1} click="onNextPage" />
    <RoundButton
      name="to_res"
      colour="bronze"
      radius={26}
      icon="农田"
      caption=""
      x={MIDDLE + 264}
      click="onResources"
    >
      <Align top={72} />
    </RoundButton>
  </node>
);
