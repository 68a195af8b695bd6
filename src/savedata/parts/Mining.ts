import { EventNames } from '#core/EventNames';
import { records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import type { TypedStack } from '../stacks.ts';
import { addByType, findStack, takeFrom } from '../stacks.ts';

/** The types of items in the bag. */
export enum MiningItemType {
  Tools,
  Ore,
}

class MiningFields {
  miningCoin = 0;
  /** Tools and ores that the player owns. */
  miningBag = records<TypedStack>({ type: MiningItemType.Tools, id: 1, num: 1 });
  /** Id of the equipped tool. 0 means none. */
  miningTool = 1;
}

export class Mining extends createPartClass(MiningFields, {
  MiningCoin: { field: 'miningCoin', eventAfterSave: EventNames.MVC_ORE_CASH_CHANGE },
  MiningTool: { field: 'miningTool', eventAfterSave: EventNames.MVC_ORE_EQUIP_TOOL },
}) {
  /** Remaining seconds of doubled damage. */
  m_dbAtkTime = 0;

  get MiningBag(): readonly TypedStack[] {
    return this.gameData.miningBag;
  }

  /** Whether the player owns a tool. Other code uses the misspelt name. */
  hasToosl(id: number): boolean {
    return findStack(this.gameData.miningBag, id) !== undefined;
  }

  addMiningBag(type: MiningItemType, id: number, num: number): void {
    addByType(this.gameData.miningBag, { type, id, num });
    this.saveAndSend(EventNames.MVC_ORE_BAG_CHANGE);
  }

  /** If the equipped tool is removed, it is also unequipped. */
  removeMiningBag(type: MiningItemType, id: number, num: number): void {
    takeFrom(this.gameData.miningBag, num, id, type);
    if (this.MiningTool === id) this.MiningTool = 0;
    this.saveAndSend(EventNames.MVC_ORE_BAG_CHANGE);
  }
}
