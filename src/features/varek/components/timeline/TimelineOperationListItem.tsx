/*
 * Turns one operation into a list item by spreading the props that getOperationProps derives from
 * its type. Without an operation it shows the loading form of the same item.
 */
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import type { OperationListDTO } from "@/features/varek/api/timeline";
import { OperationWithDetails } from "@/features/varek/operations";
import { getOperationProps } from "./operationProps";

interface TimelineOperationListItemProps {
  isLoading?: boolean;
  operation?: OperationListDTO;
  /** for an operation that has details */
  onPress?: () => void;
  testID?: string;
}

/** One thing that happened in an initiative. */
export const TimelineOperationListItem = ({
  isLoading = false,
  operation,
  onPress,
  testID
}: TimelineOperationListItemProps) => {
  // A missing operation counts as loading, so below this point there is one to describe.
  if (isLoading || !operation) {
    return <ListItemTransaction isLoading title="" subtitle="" transactionStatus="pending" />;
  }
  // The press handler is dropped for types without details, even when the caller passes one, so
  // such an item does not act as a button.
  return (
    <ListItemTransaction
      accessible
      {...getOperationProps(operation)}
      onPress={OperationWithDetails.is(operation.operationType) ? onPress : undefined}
      testID={testID}
    />
  );
};
