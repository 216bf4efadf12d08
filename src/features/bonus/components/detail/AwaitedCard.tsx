import { Alert } from "@/design/Alert";
import { useHasLasted } from "@/ui/hooks/useHasLasted";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

const AWAITED_MS = 10_000;

interface AwaitedCardProps {
  readonly content: string;
  readonly readAgain: () => void;
}

/** Reads a card that is on its way once more after a while. Mount it anew for another reading. */
export const AwaitedCard = ({ content, readAgain }: AwaitedCardProps) => {
  useWhenInFront(useHasLasted(AWAITED_MS), readAgain);
  return <Alert variant="info" content={content} />;
};
