type Outcomes = {
  success?: string
  error?: string
  /** In place of `error` when no answer came. */
  unanswered?: string
  /** In place of the school's reason when it refuses something of today, and the device takes another day for today. */
  onWrongDay?: string
}

const onWrongDay = 'The date of this device is wrong. Please correct it, then try again.'

/** What a write tells on success and on failure, by endpoint: keys of the texts, or finished texts. */
export const ApiToastMessages: Record<string, Outcomes | undefined> = {
  userPasswordResetLink: { success: 'SUCCESS_SEND_PASSWORD_RESET_LINK', error: 'ERROR_SEND_PASSWORD_RESET_LINK' },
  userPasswordReset: { success: 'SUCCESS_RESET_PASSWORD', error: 'ERROR_RESET_PASSWORD' },
  userSignIn: { error: 'ERROR_SIGN_IN', unanswered: 'ERROR_SERVER' },
  userSignOut: { error: 'ERROR_SIGN_OUT' },
  updateUserProfile: { success: 'SUCCESS_UPDATE_PROFILE', error: 'ERROR_UPDATE' },
  createLead: { success: 'SUCCESS_SUBMIT_REGISTRATION_FORM', error: 'ERROR_SUBMIT_REGISTRATION_FORM' },
  updateLead: { error: 'Failed to update registration form' },
  updateLeadState: { success: 'SUCCESS_UPDATE_STATUS', error: 'ERROR_UPDATE_STATUS' },
  bookTour: { success: 'SUCCESS_BOOK_TOUR', error: 'ERROR_BOOK_TOUR' },
  updateTour: { success: 'SUCCESS_UPDATE_TOUR', error: 'ERROR_UPDATE_TOUR' },
  deleteTour: { success: 'Tour has been deleted successfully', error: 'Failed to delete tour' },
  addSlot: { error: 'ERROR_TOUR_DATE_UPDATED' },
  deleteSlot: { success: 'SUCCESS_TOUR_DATES_UPDATED', error: 'ERROR_TOUR_DATE_UPDATED' },
  confirmEmail: { error: 'ERROR_UPDATE' },
  userInvitation: { success: 'SUCCESS_SEND_INVITATION', error: 'ERROR_SEND_INVITATION' },
  userReinvitation: { success: 'SUCCESS_SEND_INVITATION', error: 'ERROR_SEND_INVITATION' },
  deleteUser: { success: 'SUCCESS_DELETE_USER', error: 'ERROR_DELETE_USER' },
  updatePrimaryParent: { error: 'ERROR_UPDATE' },
  regenerateAttendancePinCode: { error: 'ERROR_UPDATE' },
  userStateUpdate: { success: 'SUCCESS_UPDATE_STATE', error: 'ERROR_UPDATE_STATE' },
  changePassword: { success: 'Password has been updated successfully', error: 'Failed to update password' },
  changeStudentRoom: { success: 'Room has been changed successfully', error: 'Failed to change room' },
  updateStudentState: {
    success: 'The student status was updated successfully',
    error: 'Failed to update student status',
  },
  updateStudentProfile: {
    success: 'Student profile has been updated successfully',
    error: 'Failed to update student profile',
  },
  createFolder: { success: 'The folder has been created successfully', error: 'Failed to create folder' },
  updateFolder: { success: 'The folder has been updated successfully', error: 'Failed to rename folder' },
  updateAsset: { error: 'Failed to update file' },
  deleteAsset: { error: 'Failed to delete file' },
  folderDownload: { error: 'ERROR_SEND_FOLDER_DOWNLOAD_LINK' },
  deleteFolder: { success: 'The folder has been deleted successfully', error: 'Failed to delete folder' },
  createLeave: { success: 'Leave has been created successfully', error: 'Failed to create leave' },
  editLeave: { success: 'Leave has been updated successfully', error: 'Failed to update leave' },
  deleteLeave: { success: 'Leave has been deleted successfully', error: 'Failed to delete leave' },
  signInStudent: { success: 'Child signed in successfully', error: 'Failed to sign in', onWrongDay },
  signOutStudent: { success: 'Child signed out successfully', error: 'Failed to sign out', onWrongDay },
  uploadFile: { error: 'File size too large', unanswered: 'The connection was lost. Please try again.' },
  userAcceptInvitation: { success: 'Password has been set successfully', error: 'Failed to set password' },
  createEvent: { success: 'Event has been created successfully', error: 'Failed to create event' },
  updateEvent: { success: 'Event has been updated successfully', error: 'Failed to update event' },
  updateBooking: { success: 'Event has been updated successfully', error: 'Failed to update event' },
  createEventType: { success: 'Event type has been created successfully', error: 'Failed to create event type' },
  updateEventType: { success: 'Event type has been updated successfully', error: 'Failed to update event type' },
  createRsvpQuestions: { error: 'Failed to create RSVP questions for the event' },
  updateRsvpQuestions: { error: 'Failed to update RSVP questions for the event' },
  rsvpAnswers: { error: 'ERROR_UPDATE' },
  deleteRsvpQuestion: { error: 'ERROR_UPDATE' },
  cancelEvent: { success: 'Event cancelled successfully', error: 'Failed to cancel event' },
  removeEvent: { success: 'The event has been deleted successfully', error: 'Failed to delete the event' },
  deleteTeacher: { success: 'SUCCESS_DELETE_USER', error: 'ERROR_DELETE_USER' },
  updatePermissions: { success: 'Permissions were updated successfully', error: 'Failed to update permissions' },
  createGroup: { success: 'Group has been created successfully', error: 'Group creation failed' },
  updateGroup: { success: 'Group has been updated successfully', error: 'Group updation failed' },
  cancelChildPlanChangeRequest: {
    success: 'Plan change request has been cancelled',
    error: 'Failed to cancel plan change request',
  },
  changeRoom: {
    success: "The teacher's room has been updated successfully",
    error: "Failed to change the teacher's room",
  },
  updateStudentJoinDate: {
    success: 'The joining date of the student has been changed successfully',
    error: 'Failed to update the joining date',
  },
  deleteCurrentUser: { error: 'Failed to delete your account. Please try again later' },
  updateChildPlanChangeRequestState: {
    success: 'The plan change review has been submitted successfully',
    error: 'Failed to submit the plan change review. Please try again later',
  },
  deleteEventType: { success: 'Event type has been deleted successfully', error: 'Failed to delete event type' },
  dailySubsCancellation: { success: 'SUCCESS_DAILY_SUBS_CANCELLED', error: 'ERROR_DAILY_SUBS_CANCELLED' },
  mealSubsCancellation: { success: 'SUCCESS_MEAL_SUBS_CANCELLED', error: 'ERROR_MEAL_SUBS_CANCELLED' },
  mealSubscriptionRequest: { success: 'SUCCESS_MEAL_SUBS_SUBMITTED', error: 'ERROR_MEAL_SUBS_SUBMITTED' },
  checkout: { error: 'ERROR_SERVER' },
  changeBillPaymentStatus: { error: 'ERROR_UPDATE_STATUS' },
  reconcileBills: { error: 'ERROR_SERVER' },
  sendNewLeadEmail: { success: 'SUCCESS_SEND_LEAD_EMAIL', error: 'ERROR_SEND_LEAD_EMAIL' },
  createCamp: { success: 'Camp has been created successfully', error: 'Failed to create camp' },
  updateCamp: { success: 'Camp has been updated successfully', error: 'Failed to update camp' },
  cancelCampParticipation: { success: 'SUCCESS_CANCEL_CAMP_PARTICIPATION', error: 'ERROR_CANCEL_CAMP_PARTICIPATION' },
  registerForCamp: { success: 'SUCCESS_REGISTER_FOR_CAMP', error: 'ERROR_REGISTER_FOR_CAMP' },
  registerGuestUser: { success: 'SUCCESS_REGISTER_GUEST_USER', error: 'ERROR_REGISTER_GUEST_USER' },
  deleteCamp: { success: 'SUCCESS_DELETE_CAMP', error: 'ERROR_DELETE_CAMP' },
  updateVoucher: { success: 'SUCCESS_UPDATE_VOUCHER', error: 'ERROR_UPDATE_VOUCHER' },
  availExtraHours: { success: 'SUCCESS_AVAIL_EXTRA_HOURS', error: 'ERROR_AVAIL_EXTRA_HOURS' },
  cancelExtraHour: { success: 'SUCCESS_CANCEL_EXTRA_HOUR', error: 'ERROR_CANCEL_EXTRA_HOUR' },
  updateExtraHourRequest: {
    success: 'SUCCESS_UPDATE_EXTRA_HOUR_REQUEST',
    error: 'ERROR_UPDATE_EXTRA_HOUR_REQUEST',
  },
  // Nothing has been bought before it is paid.
  purchaseVoucher: { error: 'ERROR_PURCHASE_VOUCHER' },
  availExtraDay: { success: 'SUCCESS_AVAIL_EXTRA_DAY', error: 'ERROR_AVAIL_EXTRA_DAY' },
  updateExtraDayRequest: { success: 'SUCCESS_UPDATE_EXTRA_DAY_REQUEST', error: 'ERROR_UPDATE_EXTRA_DAY_REQUEST' },
}
