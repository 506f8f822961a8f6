/*
 * Shows one category of the arena shop: a title as wide as the shop's case, in a node whose view
 * is handed the shelf and goods prefabs.
 */
import { Layout } from '@/engine';
import { ArenaShopCategoryView } from '@/modules/arena/shop/ArenaShopCategoryView';
import { CASE } from '@/modules/arena/shop/stallPlaces';
import { Heading } from '@/theme';
import shelf from '../shop/shop_shelf';
import goods from './goods_item';

const WIDTH = CASE.right - CASE.left;

/**
 * The height starts at 0 because the fitting vertical layout sets it from the children.
 */
export default (
  <node name="arena_shop_category" size={[WIDTH, 0]}>
    <ArenaShopCategoryView _shelfPrefab={shelf} _goodsPrefab={goods} />
    <Layout type="vertical" fits />
    <Heading name="title" label="text" width={WIDTH} />
  </node>
);
