export { FamilyListEntity } from './FamilyListEntity';
export { MineNfcListEntity } from './MineNfcListEntity';
