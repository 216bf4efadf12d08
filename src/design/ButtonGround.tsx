import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useId,
  useState
} from "react";
import { HASTE_MS } from "./singlePress";

interface LastPress {
  /** the solid button that was pressed, for as long as a hasty second press may follow */
  readonly button?: string;
  readonly note: (button: string) => void;
}
const LastPress = createContext<LastPress>({ note: () => undefined });

/** Around all screens: the next one has its button in the same place, where a hasty second press would meet it. */
export const ButtonGround = ({ children }: PropsWithChildren) => {
  const [button, note] = useState<string>();
  useEffect(() => {
    if (button !== undefined) {
      const timer = setTimeout(() => note(undefined), HASTE_MS);
      return () => clearTimeout(timer);
    }
  }, [button]);
  return <LastPress value={{ button, note }}>{children}</LastPress>;
};

/** `isMeant`: no hasty second press of another button can reach this one. */
export const useLastPress = () => {
  const id = useId();
  const { button, note } = useContext(LastPress);
  return {
    isMeant: button === undefined || button === id,
    notePress: useCallback(() => note(id), [note, id])
  };
};
