import { BaseStaticDataJson } from './BaseStaticDataJson';
import { ExclusiveWeaponData, type ExclusiveWeaponRow } from './ExclusiveWeaponData';
import { handedIn } from './handedIn';
import type { JsonFile } from './StaticDataInfo';

/** The exclusive weapons of generals and of children. */
export class ExclusiveWeaponJson extends BaseStaticDataJson<ExclusiveWeaponRow> {
  static readonly FILE_NAME = 'ExclusiveWeapon';
  protected readonly topKey = 'Weapon';

  /** The generals' weapons by the drawing they are made from. */
  readonly dataMap = new Map<number, ExclusiveWeaponData>();
  readonly generalWeaponsMap = new Map<number, ExclusiveWeaponData>();
  readonly weaponsMapById = new Map<number, ExclusiveWeaponData>();
  private _myWeapons: ExclusiveWeaponData[] = [];
  /** The country that they were listed for. */
  private _myCountry?: number;

  constructor(file: JsonFile) {
    super(file);
    for (const row of Object.values(this.json)) {
      const weapon = new ExclusiveWeaponData();
      weapon.parse(row);
      this.weaponsMapById.set(weapon.ident, weapon);
      if (weapon.weaponType === 0) {
        this.dataMap.set(weapon.drawingId, weapon);
        this.generalWeaponsMap.set(weapon.generalId, weapon);
      }
    }
  }

  getWeaponById(id: number): ExclusiveWeaponData | undefined {
    return this.weaponsMapById.get(id)?.copy();
  }

  getWeaponByGid(generalId: number): ExclusiveWeaponData | undefined {
    return this.generalWeaponsMap.get(generalId)?.copy();
  }

  /** The generals' weapons that the player's country may have. Screens keep their state in copies. */
  get myWeaponsMap(): readonly ExclusiveWeaponData[] {
    const { countryId } = handedIn.player();
    if (countryId !== this._myCountry) {
      this._myCountry = countryId;
      this._myWeapons = [...this.weaponsMapById.values()].filter(
        ({ weaponType, country }) => weaponType === 0 && (!country || country === countryId),
      );
    }
    return this._myWeapons;
  }
}
