/*
 * Row with a single name, used as a choice in a list; a tap anywhere on it calls onChoose.
 */
import { Button } from '@/engine';
import { AssistantListItem } from '@/modules/assistant/AssistantListItem';
import { Part, Text } from '@/theme';

export default (
  <Part part="ui/kit/listRow" name="assistant_list_item" size={[250, 46]}>
    <AssistantListItem />
    <Text name="listName" size={20} />
    <Button click="onChoose" />
  </Part>
);
