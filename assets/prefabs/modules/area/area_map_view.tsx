/*
 * Full-screen area map that can be dragged and scaled, with page turning and a button to the
 * resources laid over it.
 */
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { Align, Sprite } from '@/engine';
import { AreaView } from '@/modules/area/AreaView';
import { PAGE_X, PageTurn } from '@/modules/area/PageTurn';
import { RoundButton } from '@/theme';

/**
 * At scale 0.5 the map measures 1000 by 600, and at 1.4 it is 2800 by 1680.
 */
export default (
  <node name="area_map_view" size="full">
    <ScaleDrag map="map" minScale={0.5} defaultScale={0.5} maxScale={1.4} />
    <AreaView />
    <node name="map" size={[2000, 1200]}>
      <Sprite sizing="custom" />
    </node>
    <PageTurn />
    <RoundButton
      name="to_res"
      colour="bronze"
      radius={26}
      icon="农田"
      caption=""
      x={PAGE_X + 264}
      click="onResources"
    >
      <Align top={72} />
    </RoundButton>
  </node>
);
