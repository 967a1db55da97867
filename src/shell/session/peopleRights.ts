/** Whoever holds one of these finds people of the school in the area about them. */
export const viewPeople = ['user.view.admin', 'user.view.teacher', 'user.view.parent', 'user.view.authorized_pickup']
