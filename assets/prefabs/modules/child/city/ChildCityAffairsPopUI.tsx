/*
 * Lays out a dialog over a dimmed screen. The left side is an empty column that stacks its
 * children with a gap of 6, and the right side shows the season, the quarter, the action bar and a
 * scrolling list. The prefabs for the two kinds of entry are handed to the view component. The
 * note "noTask" lies within the area of the list "tasks", so it belongs to the state in which the
 * list is empty.
 */
import { onScreen } from '@/core/common/onScreen';
import { Layout } from '@/engine';
import { ChildCityAffairsPopView } from '@/modules/child/city/ChildCityAffairsPopView';
import { Bar, DialogFrame, Dim, Heading, INK, Note, ScrollArea, Text, Value, Well } from '@/theme';
import { Pic } from '@/theme/Pic';
import affair from './ChildCityAffairsItem';
import task from './ChildCityAffairsTaskItem';

/**
 * Position of the dialog on the screen. The function below subtracts the same 640 and 366, so both
 * must change together or the contents shift against the frame. For example, at(446, 370) gives x
 * -194 and y -4, because y grows downwards on the screen but upwards in the dialog.
 */
const MIDDLE = onScreen(640, 366);
/** Converts a point of the screen into one of the dialog. */
const at = (x: number, y: number) => ({ x: x - 640, y: 366 - y });

/** Dialog with the city's six affairs and the incidents of the quarter. */
export default (
  <node name="ChildCityAffairsPopUI" size="full">
    <ChildCityAffairsPopView _affairPfb={affair} _taskPfb={task} />
    <Dim />
    <DialogFrame
      name="bg"
      size={[1240, 606]}
      title="#6671#"
      close="btnClose"
      onClose="disposeSelf"
      {...MIDDLE}
    >
      <node name="affairs" size={[784, 528]} {...at(446, 370)}>
        <Layout type="vertical" spacing={6} />
      </node>
      <Well size={[376, 530]} {...at(1042, 371)} />
      <Pic name="season" path="" size={[76, 76]} {...at(904, 156)} />
      <Text name="quarter" size={24} color={INK.gold} align="left" {...at(950, 140)} />
      <Note text="#6546#" size={20} align="left" {...at(950, 172)} />
      <Value name="action" align="right" {...at(1216, 172)} />
      <Bar name="actionBar" width={340} {...at(1042, 206)} />
      <Heading text="#40037#" width={344} {...at(1042, 248)} />
      <ScrollArea name="tasks" size={[352, 360]} spacing={12} padding={2} {...at(1042, 452)} />
      <Note name="noTask" text="#child.city.noEvent#" size={22} {...at(1042, 440)} />
    </DialogFrame>
  </node>
);
