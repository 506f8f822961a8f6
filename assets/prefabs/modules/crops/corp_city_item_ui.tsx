/*
 * One city in the sign-up screen's list: picture, name, title and state. The picture and the enter
 * button both call onTap, so either one triggers the same action.
 */
import { Button } from '@/engine';
import { CorpCityItemView } from '@/modules/crops/battle/CorpCityItemView';
import { INK, Part, Plate, RedButton, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Converts a distance from the upper screen edge into the y of this list entry. */
const at = (y: number) => ({ y: 390 - y });

/**
 * The helper turns 319 into y 71 for the picture. The state text at -262 lies within the area of
 * the enter button, which starts inactive, so showing both would make them overlap.
 */
export default (
  <node name="corp_city_item_ui" size={[260, 640]}>
    <CorpCityItemView />
    <Pic name="icon" path="" size={[260, 450]} {...at(319)}>
      <Button click="onTap" pressScale={1} />
    </Pic>
    <node name="name" {...at(556)}>
      <Part part="ui/kit/titlePlaque" size={[216, 56]} />
      <Title name="label" size={34} width={146} y={1} />
    </node>
    <Plate name="title" size={[170, 32]} {...at(604)}>
      <Text name="label" size={19} />
    </Plate>
    <Text name="state" size={22} color={INK.gold} outline={4} {...at(652)} />
    <RedButton
      name="enter"
      text="#corp.battle.enter#"
      size={[160, 56]}
      click="onTap"
      active={false}
      {...at(660)}
    />
  </node>
);
