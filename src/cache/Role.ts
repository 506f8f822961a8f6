import { Supremacy } from './Supremacy';

/** The player, with one model for each feature. */
export class Role {
  level = 1;
  supremacy = new Supremacy();
}
