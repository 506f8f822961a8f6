/*
 * Lays out the page for exchanging materials: a scroll list of offers over the case on the left,
 * and a panel with the chosen one's icon, name, description and exchange button on the right. The
 * view gets the row prefab for the list.
 */
import { onPage } from '@/core/common/onPage';
import { Sprite } from '@/engine';
import { CASE } from '@/modules/arena/shop/stallPlaces';
import { MaterialConverView } from '@/modules/businessman/MaterialConverView';
import { GoldButton, Note, Part, ScrollArea, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './material_item';

/**
 * Page x of the right panel's middle, the same as on the equipment page.
 */
const PANEL = 1112;

/**
 * The list keeps 10 free at the case's sides and 6 at its top and bottom.
 */
export default (
  <node name="material_conver" size={[1224, 568]}>
    <MaterialConverView _itemPrefab={item} />
    <ScrollArea
      name="svlist"
      size={[CASE.right - CASE.left - 20, CASE.bottom - CASE.top - 12]}
      {...onPage((CASE.left + CASE.right) / 2, (CASE.top + CASE.bottom) / 2)}
    />
    <Part part="ui/kit/panelPlain" size={[302, 572]} {...onPage(PANEL, 416)} />
    <Pic path="ui/scenes/shop/stand" size={[272, 262]} {...onPage(PANEL, 277)} />
    <node name="icon" size={[176, 176]} {...onPage(PANEL, 256)}>
      <Sprite sizing="custom" />
    </node>
    <Title name="name" size={30} width={260} {...onPage(PANEL, 440)} />
    <Note name="desc" width={256} lineHeight={30} {...onPage(PANEL, 530)} />
    <GoldButton
      name="btn_exchange"
      text="#3728#"
      size={[250, 64]}
      click="onExchange"
      {...onPage(PANEL, 656)}
    />
  </node>
);
