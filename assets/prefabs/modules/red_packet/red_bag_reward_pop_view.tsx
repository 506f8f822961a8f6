/*
 * Shows an open envelope with two lines of text; the whole dimmed ground is a button that closes
 * it.
 */
import { Button, Picture } from '@/engine';
import { RedBagRewardPopView } from '@/modules/red_packet/RedBagRewardPopView';
import { Appear, Dim, INK, OfferTitle, Text } from '@/theme';

/**
 * A press scale of 1 keeps the full-size dim from shrinking when pressed. Appear belongs to the
 * envelope node, and both texts lie outside it.
 */
export default (
  <node name="red_bag_reward_pop_view" size="full">
    <RedBagRewardPopView />
    <Dim name="spMask">
      <Button pressScale={1} click="_closeClickEvent" />
    </Dim>
    <node name="envelope" size={[380, 510]} y={20}>
      <Picture sizing="custom" path="ui/scenes/red_packet/envelope/open" />
      <Appear />
    </node>
    <Text name="lb0" size={28} color={INK.gold} outline={5} y={-40} />
    <OfferTitle name="lb1" size={48} anchor={[0.5, 0.5]} y={-100} />
  </node>
);
