/** Whoever holds one of these finds people of the school in the area about them. */
export const viewPeople = ['user.view.admin', 'user.view.teacher', 'user.view.parent', 'user.view.authorized_pickup']
/** Any of these opens the area about the attendance. */
export const viewAttendance = ['attendance.view', 'attendance.report', 'attendance.leave.view']
