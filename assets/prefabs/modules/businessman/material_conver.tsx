import { Sprite } from '@/engine';
import { CASE } from '@/modules/arena/shop/stallPlaces';
import { MaterialConverView } from '@/modules/businessman/MaterialConverView';
import { at, Pic } from '@/modules/shop/place';
import { GoldButton, Note, Part, ScrollArea, Title } from '@/theme';
import item from './material_item';

const PANEL = 1112;

export default (
  <node name="material_conver" size={[1224, 568]}>
    <MaterialConverView _itemPrefab={item} />
    <ScrollArea
      name="svlist"
      size={[CASE.right - CASE.left - 20, CASE.bottom - CASE.top - 12]}
      {...at((CASE.left + CASE.right) / 2, (CASE.top + CASE.bottom) / 2)}
    />
    <Part part="ui/kit/panelPlain" size={[302, 572]} {...at(PANEL, 416)} />
    <Pic path="ui/scenes/shop/stand" size={[272, 262]} {...at(PANEL, 277)} />
    <node name="icon" size={[176, 176]} {...at(PANEL, 256)}>
      <Sprite sizing="custom" />
    </node>
    <Title name="name" size={30} width={260} {...at(PANEL, 440)} />
    <Note name="desc" width={256} lineHeight={30} {...at(PANEL, 530)} />
    <GoldButton
      name="btn_exchange"
      text="#3728#"
      size={[250, 64]}
      click="onExchange"
      {...at(PANEL, 656)}
    />
  </node>
);
