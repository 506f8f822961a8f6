/*
 * Lays out the search for spies, with a sideways list of notices on a board and the search and
 * attack buttons below. The view receives the prefab of a notice, and the toggle group on the
 * scroll area reports a choice to onChoose and also permits that no notice is chosen.
 */
import { ToggleGroup } from '@/engine';
import { SearchSpyView } from '@/modules/new_world/map/SearchSpyView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  Note,
  Part,
  RedButton,
  ScrollArea,
  Text,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './spy_info_item';

/**
 * The list, the texts and the buttons are siblings that follow the dialog frame, so they are drawn
 * over its board. The text for an empty list lies in the area of the notices and starts visible,
 * so it must be hidden once there are some.
 */
export default (
  <node name="search_spy_view" size="full">
    <Dim />
    <SearchSpyView _itemPrefab={item} />
    <DialogFrame size={[1012, 528]} title="#19106#" close="close" onClose="disposeSelf">
      <Pic name="bg" path="ui/scenes/spies/board" size={[980, 400]} y={38} />
    </DialogFrame>
    <ScrollArea name="scroll" size={[586, 296]} horizontal spacing={14} padding={10} x={24} y={36}>
      <ToggleGroup check="onChoose" allowNone />
    </ScrollArea>
    <Text name="empty" text="#newWorld.spy.empty#" size={24} outline={5} x={16} y={36} />
    <Part part="ui/kit/divider" name="line" size={[940, 8]} y={-170} />
    <Note name="search_num" text="#19108#" align="left" x={-470} y={-206} />
    <Value name="search_num_value" align="left" x={-330} y={-206} />
    <Note name="search_time" text="#19107#" align="left" x={-250} y={-206} />
    <Value name="search_time_value" align="left" x={-110} y={-206} />
    <GoldButton name="search" text="#19109#" size={[168, 58]} x={210} y={-208} click="onSearch" />
    <RedButton name="atk" text="#19110#" size={[168, 58]} x={392} y={-208} click="onAttack" />
  </node>
);
