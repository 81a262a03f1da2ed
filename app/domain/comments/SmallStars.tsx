import { StarView } from './StarView';

const STAR = { width: 13, height: 13 };

/** The stars that stand beside a name. */
export const SmallStars = ({ score }: { score?: number }) => <StarView score={score} spacing={5} starStyle={STAR} />;
