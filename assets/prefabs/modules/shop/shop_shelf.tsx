import { Layout } from '@/engine';
import { CASE, SHELF } from '@/modules/arena/shop/stallPlaces';
import { Pic } from '@/theme/Pic';

const WIDTH = CASE.right - CASE.left;

/** Shelf with its compartments; the goods stand in the node "goods". */
export default (
  <Pic name="shop_shelf" path="ui/scenes/shop/shelf" size={[WIDTH, SHELF.down]}>
    <node name="goods" size={[SHELF.inRow * SHELF.across, SHELF.down]}>
      <Layout type="horizontal" />
    </node>
  </Pic>
);
