import { isWithoutContract, RentalService } from '@app/oas/entity/rental-service';
import { Navigation } from '@screens/base/navigation/navigation';

/** Opens a stored order in the form of its type. */
export function openForm(navigation: Navigation, currRentalService: RentalService): Promise<void> {
  return isWithoutContract(currRentalService)
    ? navigation.push('RentalServiceCreateWithoutContract', { currRentalService })
    : navigation.push('RentalServiceCreate', { currRentalService });
}
