/*
 * Lays out the tax dialog, where three carts roll past the cities above the times of the next and
 * the last payment. The carts have a masked layer of their own, while the frame and the city
 * counts lie outside the masks and stay whole above them. Closing goes through _onCloseEvent of
 * the view and not straight to disposeSelf. The button for the report starts hidden and the one
 * for taking the taxes starts locked, so the view has to release them.
 */
import { Mask } from '@/engine';
import { NewWorldRewardPopView } from '@/modules/new_world/rank/NewWorldRewardPopView';
import { TaxCart } from '@/modules/new_world/rank/TaxCart';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Note,
  Part,
  Plate,
  Rich,
  Stripe,
  Text,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/** Size of the picture, and the places of the three kinds of cities in it. */
const ROAD = [820, 250] as const;
/**
 * The position in this list becomes the number in the node's name, so the three values are count0,
 * count1 and count2, and a new order would put the counts under the wrong names. The number beside
 * a name is the x of its plate; for the first, -260, the name stands at -286 and the count starts
 * at -256. The road is 820 wide, so x must stay well within -410 to 410.
 */
const CITIES = [
  ['州城', -260],
  ['郡城', 0],
  ['关隘', 260],
] as const;

/** Taxes of the country's cities, which a cart brings to the player. */
export default (
  <node name="new_world_reward_pop_view" size="full">
    <NewWorldRewardPopView />
    <Dim />
    <DialogFrame
      name="board"
      size={[880, 600]}
      y={-14}
      title="#newWorld.tax.title#"
      close="btnClose"
      onClose="_onCloseEvent"
    >
      <node name="road" size={ROAD} y={130}>
        <node size={ROAD}>
          <Mask />
          <Pic path="ui/scenes/war_rank/taxes" size={ROAD} />
        </node>
        <node name="carts" size={ROAD}>
          <Mask />
          {[-420, -90, 240].map((x) => (
            <Pic
              path="ui/scenes/levy/cart/chest"
              size={[150, 84]}
              scale={0.66}
              anchor={[0.5, 0]}
              x={x}
              y={-98}
            >
              <TaxCart />
            </Pic>
          ))}
        </node>
        <Part part="ui/kit/pictureFrame" size={[ROAD[0] + 16, ROAD[1] + 16]} />
        {CITIES.map(([name, x], kind) => (
          <>
            <Plate size={[132, 34]} x={x} y={-30} />
            <Text text={name} x={x - 26} y={-30} />
            <Value name={`count${kind}`} size={22} align="left" x={x + 4} y={-30} />
          </>
        ))}
      </node>
      <Stripe name="endTimeBg" size={[500, 44]} x={-160} y={-44}>
        <Rich name="rt" size={22} />
      </Stripe>
      <Note text="#newWorld.tax.next#" align="left" x={-394} y={-102} />
      <Text name="time1" size={22} align="left" x={-294} y={-102} />
      <Note text="#newWorld.tax.last#" align="left" x={-394} y={-160} />
      <Text name="time0" size={22} align="left" x={-294} y={-160} />
      <GreenButton
        small
        name="btnCheck"
        text="#newWorld.tax.report#"
        size={[110, 48]}
        click="_onCheckEvent"
        active={false}
        x={30}
        y={-160}
      />
      <Note text="#newWorld.tax.note#" align="left" x={-394} y={-234} />
      <Pic path="ui/scenes/nation/treasure" size={[276, 130]} x={262} y={-108} />
      <GoldButton
        name="btnSure"
        text="#dialog.mail.text10#"
        size={[220, 62]}
        click="_onGetEvent"
        interactable={false}
        x={262}
        y={-226}
      />
    </DialogFrame>
  </node>
);
