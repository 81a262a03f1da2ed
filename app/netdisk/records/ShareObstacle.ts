/** Why a share can't be opened, for the parent to read: trying again doesn't help. */
export class ShareObstacle {
  constructor(
    readonly msg: string,
    /** Only members' devices show what others share. */
    readonly needsMembership = false,
  ) {}
}
