import { Alert } from "@/design/Alert";
import { useHasLasted } from "@/ui/hooks/useHasLasted";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

const AWAITED_MS = 10_000;

interface AwaitedCardProps {
  readonly content: string;
  readonly readAgain: () => void;
}

/** One that is on its way may come while its page is open. Drawn anew after each reading, it waits anew. */
export const AwaitedCard = ({ content, readAgain }: AwaitedCardProps) => {
  useWhenInFront(useHasLasted(AWAITED_MS), readAgain);
  return <Alert variant="info" content={content} />;
};
