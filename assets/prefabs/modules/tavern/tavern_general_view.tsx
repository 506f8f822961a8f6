/*
 * Lays out the screen where attribute points are given to generals: four attribute toggles on top,
 * a scrolling list of generals on the left, and the seated guest with the remaining limit and the
 * confirm button on the right. TavernGeneralUI sits on the root and receives the row prefab, while
 * the toggle group reports changes to onSubject by name. The confirm button names no handler here,
 * so its wiring belongs to code.
 */
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { BlockInput, Picture, ScrollView, Toggle, ToggleGroup } from '@/engine';
import { SeatedGuest } from '@/modules/tavern/SeatedGuest';
import { TavernGeneralUI } from '@/modules/tavern/TavernGeneralUI';
import { GoldButton, HeadBar, INK, ListArea, Note, Part, SpeechBubble, Text, Title } from '@/theme';
import generalItem from './tavern_general_item';

/**
 * Picture names under ui/scenes/stats/. The position sets both the node name and the place: index
 * 2 becomes toggle3 at x = -510 + 2 * 212 = -86. Index 0 starts checked, so reordering also
 * changes the first choice.
 */
const SUBJECTS = ['leader', 'attack', 'mental', 'soldiers'];
/**
 * Captions with their x in the whole view, while the rows count from the list's centre at -192.
 * The power value at 34 in a row thus ends at -158 here, next to its caption at -160. Move a
 * column in tavern_general_item and its caption has to move as well.
 */
const COLUMNS = [
  ['武将', -516],
  ['转生', -398],
  ['统帅', -294],
  ['武力', -160],
  ['智力', -26],
  ['兵力', 124],
] as const;

/** Attribute with the points that can be given. */
const Subject = ({ index, picture }: { index: number; picture: string }) => (
  <node name={`toggle${index + 1}`} size={[204, 60]} x={-510 + index * 212} y={252}>
    <Part part="ui/kit/listRow" size={[204, 60]} />
    <Part part="ui/kit/listRowSelected" name="checkmark" size={[204, 60]} />
    <node size={[40, 40]} x={-74}>
      <Picture sizing="custom" path={`ui/scenes/stats/${picture}`} />
    </node>
    <Text name="name" size={24} align="left" width={140} shrink x={-46} />
    <Toggle isChecked={index === 0} pressScale={1} />
  </node>
);

/**
 * The list scrolls vertically only. Panel, list and rows narrow from 872 to 844 to 836, so rows
 * keep a small margin inside the panel.
 */
export default (
  <node name="tavern_general_view" size="full">
    <TavernGeneralUI _itemPrefab={generalItem} />
    <BlockInput />
    <node size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/tavern/room" />
    </node>
    <SeatedGuest name="pupil" x={452} y={-66} scale={1.45} />
    <Title name="pupilName" text="黄石公" size={36} x={452} y={-118} />
    <SpeechBubble name="invitation" text="#tavern.pupil.invite#" size={[290, 74]} x={400} y={244} />
    <HeadBar name="head" title="受教" close="btnClose" y={329} />
    <node name="subjects">
      <ToggleGroup check="onSubject" />
      {SUBJECTS.map((picture, index) => (
        <Subject index={index} picture={picture} />
      ))}
    </node>
    <Part part="ui/kit/panelPlain" size={[872, 548]} x={-192} y={-66} />
    {COLUMNS.map(([text, x]) => (
      <Note text={text} size={22} x={x} y={176} />
    ))}
    <ListArea name="generalScroll" size={[844, 470]} x={-192} y={-84}>
      <ScrollView horizontal={false} vertical />
      <ReuseScrollCtl />
    </ListArea>

    <Text text="#dialog.tavern.text36#" color={INK.cream} outline={4} x={452} y={-162} />
    <Text name="limit" size={28} color={INK.gold} outline={4} x={452} y={-196} />
    <GoldButton name="btnSure" text="按住授予" size={[230, 70]} x={452} y={-270} />
    <node name="sucAni" x={452} y={120} />
  </node>
);
