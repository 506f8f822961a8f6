/*
 * Lays out an affair as a wide row with its title, a progress bar and two buttons. The node
 * `steps` has the same position as the bar, so x 0 in it is the bar's middle and its ends are at
 * -127 and 127. Notches and labels are created without an x, and `ChildCityAffairsItem` receives
 * their paths.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { ChildCityAffairsItem } from '@/modules/child/city/ChildCityAffairsItem';
import { Bar, GreenButton, INK, ListRow, RedButton, Seal, Stamp, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

const SIZE = [784, 83] as const;
/**
 * Indexes of the gain labels `lb0` to `lb3`, one more than there are notches.
 */
const GAINS = [0, 1, 2, 3];
/**
 * Indexes of `notch0` to `notch2`; the paths for the view and the nodes both come from this list.
 */
const NOTCHES = [0, 1, 2];

/** Affair of the city; the notches of its bar are the steps at which the child gains something. */
export default (
  <node name="ChildCityAffairsItem" size={SIZE}>
    <ChildCityAffairsItem
      _steps={GAINS.map((index) => `steps/lb${index}`)}
      _notches={NOTCHES.map((index) => `steps/notch${index}`)}
    />
    <ListRow name="row" size={SIZE} />
    <Pic name="icon" path="" size={[84, 75]} x={-344} />
    <node name="title" anchor={[0, 0.5]} color={INK.gold} x={-292} y={14}>
      <Label fontFamily={BRUSH_FONT} fontSize={30} outlineWidth={5} outlineColor={0x1a0b07} />
    </node>
    <Seal name="seal" text="事" x={-212} y={14} />
    <Text name="lbAttr" size={19} color={INK.gain} align="left" x={-290} y={-19} />
    <Value name="value" align="left" x={-172} y={25} />
    <Bar name="bar" width={254} x={-45} y={2} />
    <node name="steps" x={-45} y={2}>
      {NOTCHES.map((index) => (
        <Pic name={`notch${index}`} path="ui/scenes/child_city/notch" size={[6, 22]} />
      ))}
      {GAINS.map((index) => (
        <Text name={`lb${index}`} size={19} y={-25} />
      ))}
    </node>
    <RedButton name="btnAdd" small size={[108, 46]} click="_addClickEvent" x={186} />
    <GreenButton
      name="btnBreak"
      text="#6692#"
      small
      size={[108, 46]}
      click="_breakClickEvent"
      x={314}
    />
    <Stamp name="spBreak" text="已教导" x={318} />
  </node>
);
