/*
 * Lays out one drop-down row, with the caption at the left and a field in whose place the chosen
 * entry is shown. The list under the field starts without height or entries; AssistantListBtn gets
 * the prefab for them, and the layout fits the list to its content.
 */
import entry from '@assets/prefabs/modules/assistant/assistant_list_item';
import { Button, Layout } from '@/engine';
import { Note, Part, Text } from '@/theme';
import { AssistantListBtn } from './AssistantListBtn';
import { COLUMN } from './SettingPanel';

/**
 * Shared by field and list, so that their edges meet; the arrow stands at 270 / 2 - 24 = 111.
 */
const WIDTH = 270;

interface DropDownProps {
  name: string;
  text: string;
  y: number;
}

/** Selected entry with its name before it; a tap opens the list below. */
export const DropDown = ({ name, text, y }: DropDownProps) => (
  <node name={name} x={COLUMN.x} y={y}>
    <Note text={text} size={20} align="left" x={-COLUMN.width / 2 + 16} />
    <node name="listBtn" x={86}>
      <AssistantListBtn _entryPrefab={entry} />
      <Part part="ui/kit/field" name="btn" size={[WIDTH, 44]}>
        <Part part="ui/kit/arrow" size={[16, 22]} angle={-90} x={WIDTH / 2 - 24} />
        <Button click="onOpen" />
      </Part>
      <Text name="lbName" size={20} x={-10} />
      <Part part="ui/kit/tooltip" name="itemLayout" size={[WIDTH, 0]} anchor={[0.5, 1]} y={-24}>
        <Layout type="vertical" fits spacing={4} padding={10} />
      </Part>
    </node>
  </node>
);
