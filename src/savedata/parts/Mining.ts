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
  /** Coins of the player in this game. */
  miningCoin = 0;
  /** Tools and ores that the player owns. */
  miningBag = records<TypedStack>({ type: MiningItemType.Tools, id: 1, num: 1 });
  /** Id of the equipped tool. 0: none. */
  miningTool = 1;
}

export class Mining extends createPartClass(MiningFields, {
  /** Coins of the player in this game. */
  MiningCoin: { field: 'miningCoin', eventAfterSave: EventNames.MVC_ORE_CASH_CHANGE },
  /** Id of the equipped tool. 0: none. */
  MiningTool: { field: 'miningTool', eventAfterSave: EventNames.MVC_ORE_EQUIP_TOOL },
}) {
  /** Remaining seconds of doubled damage. */
  m_dbAtkTime = 0;

  /** Tools and ores that the player owns. */
  get MiningBag(): readonly TypedStack[] {
    return this.gameData.miningBag;
  }

  /** Whether the player owns a tool. The name is misspelt, but games use it. */
  hasToosl(id: number): boolean {
    return findStack(this.gameData.miningBag, id) !== undefined;
  }

  /** Gives `num` pieces of a tool or an ore to the player. */
  addMiningBag(type: MiningItemType, id: number, num: number): void {
    addByType(this.gameData.miningBag, { type, id, num });
    this.saveAndSend(EventNames.MVC_ORE_BAG_CHANGE);
  }

  /** Removes `num` pieces of a tool or an ore. If the tool is equipped, it is also unequipped. */
  removeMiningBag(type: MiningItemType, id: number, num: number): void {
    takeFrom(this.gameData.miningBag, num, id, type);
    if (this.MiningTool === id) this.MiningTool = 0;
    this.saveAndSend(EventNames.MVC_ORE_BAG_CHANGE);
  }
}
