/*
 * Shows a rival general with a speech bubble, a plate for name, level and power, and two round
 * buttons to refuse or fight. The texts of the plate start empty, and long names or powers shrink
 * to 196 of its 214 width.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Sprite } from '@/engine';
import { MeetPlayer } from '@/modules/ancient_city/MeetPlayer';
import { LowerEdge, Note, Plate, RoundButton, SpeechBubble, Text, Value } from '@/theme';

/**
 * The negative scale mirrors the rival, so the bubble and plate are siblings of that node and
 * their text stays readable. The figure starts at opacity 0 and must be raised to be seen; its
 * anchor keeps the feet in place whatever its height.
 */
export default (
  <node name="ancient_city_meet_player" size="full">
    <MeetPlayer />
    <BlockInput />
    <node name="rival" scale={[-1, 1]} {...onScreen(900, 664)}>
      <GeneralFigure />
      <node name="figure" size={[318, 416]} anchor={[0.5, 0]} opacity={0}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <SpeechBubble
      name="speech"
      text="#ancientCity.player.words#"
      size={[250, 96]}
      {...onScreen(930, 186)}
    />
    <Plate name="plate" size={[214, 108]} {...onScreen(1150, 420)}>
      <Text name="name" size={24} width={196} shrink y={30} />
      <Note name="level" y={0} />
      <Value name="power" size={21} width={196} shrink y={-29} />
    </Plate>
    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <RoundButton
      name="refuse"
      icon="exit"
      caption="#ancientCity.player.refuse#"
      click="onRefuse"
      {...onScreen(510, 662)}
    />
    <RoundButton
      name="fight"
      radius={58}
      icon="征战"
      caption="#ancientCity.player.fight#"
      click="onFight"
      {...onScreen(640, 650)}
    />
  </node>
);
