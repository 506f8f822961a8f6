/*
 * Copies the name, picture and two texts of one force into a pop-up and keeps no reference to the
 * force.
 */
import { UIView } from '@/core/common/UIView';
import { Label, Picture, ref } from '@/engine';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { captainOf } from './MusteredForce';

/** Description of an elite force: its motto and its origin. */
export class CommadSoldierDescHelpPopView extends UIView {
  private _title = ref(Label, 'container/title');
  private _captain = ref(Picture, 'container/captain');
  private _lb = ref(Label, 'container/lb');
  private _story = ref(Label, 'container/story');

  override init(force: CommandSoldierData): void {
    this._title.text = force.name;
    // The path comes from the helper of the muster ground and goes straight to the Picture,
    // without showAsyncImage.
    this._captain.path = captainOf(force);
    this._lb.text = force.desc;
    this._story.text = force.story;
  }
}
