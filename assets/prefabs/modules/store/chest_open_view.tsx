import { BlockInput, Button, Picture, Sprite } from '@/engine';
import { ChestOpenView } from '@/modules/store/ChestOpenView';
import { Dim, Note, Part } from '@/theme';
import giftItem from './gift_item';
import storeRight from './store_right';

export default (
  <node name="chest_open_view" size="full">
    <ChestOpenView _giftItem={giftItem} />
    <BlockInput />
    <Dim name="mask">
      <Button click="onTap" pressScale={1} />
    </Dim>
    <node name="glow" y={56} opacity={0}>
      <node name="rays" size={[560, 560]}>
        <Picture sizing="custom" path="ui/scenes/weight/burst" />
      </node>
    </node>
    <node name="chest" size={[250, 250]} y={56}>
      <Sprite sizing="custom" />
    </node>
    <node name="goods" y={-118} />
    <node name="hint" y={-300} active={false}>
      <Part part="ui/kit/toastBand" size={[420, 44]} />
      <Note text="#store.chest.done#" size={22} />
    </node>
    <node name="detail" x={470} y={-40} active={false}>
      {storeRight}
    </node>
  </node>
);
