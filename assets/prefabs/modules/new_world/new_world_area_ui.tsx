/*
 * Builds the full-screen view of a legion's area: a map that is dragged and scaled, an arrow at
 * either side and a bar naming legion and area. ScaleDrag is told its target by the name map, so
 * that string and the node's name must change together. The controls are siblings of the map, not
 * children, so scaling it leaves their size alone, and they come later so that they draw over it.
 */
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { Align, Sprite } from '@/engine';
import { NewWorldAreaUI } from '@/modules/new_world/city/NewWorldAreaUI';
import { ArrowButton, Note, Part, RoundButton, Text, Title } from '@/theme';
import item from './new_world_building_item';

/** Arrow that shows other members of the same legion. */
const Turn = ({ name, left, click }: { name: string; left?: boolean; click: string }) => (
  <RoundButton name={name} radius={26} active={false} click={click}>
    {left ? <Align left={22} bottom={214} /> : <Align right={22} bottom={214} />}
    <Part part="ui/kit/arrow" size={[22, 30]} scale={[left ? -1 : 1, 1]} x={left ? -2 : 2} />
  </RoundButton>
);

/**
 * The map starts at its smallest scale, 2000 by 1200 shown as 1000 by 600, and can grow to 2800 by
 * 1680. Align pins bottomBar to the right and the top despite its name.
 */
export default (
  <node name="new_world_area_ui" size="full">
    <ScaleDrag map="map" minScale={0.5} defaultScale={0.5} maxScale={1.4} />
    <NewWorldAreaUI _buildItemPfb={item} />
    <node name="map" size={[2000, 1200]}>
      <Sprite sizing="custom" />
    </node>
    <Turn name="btnLeft" left click="onLeft" />
    <Turn name="btnRight" click="onRight" />
    <Text name="nobody" text="#newWorld.area.nobody#" size={24} outline={5} active={false} />
    {/* No house stands here. */}
    <Part part="ui/kit/panelPlain" name="bottomBar" size={[360, 64]} active={false}>
      <Align right={24} top={58} />
      <node name="legionIcon" size={[46, 46]} x={-114}>
        <Sprite sizing="custom" />
      </node>
      <Title name="legionName" size={26} align="left" width={124} x={-84} />
      <Note name="areaName" size={19} align="right" x={134} />
      <ArrowButton name="leftArea" left click="onLeftArea" x={-158} />
      <ArrowButton name="rightArea" click="onRightArea" x={158} />
    </Part>
  </node>
);
