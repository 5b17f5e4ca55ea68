export const forgotPasswordTexts = {
  title: 'Reset password',
  explanation:
    'Please enter the email address you used to create your account and we will send you a link to reset your password.',
  emailSent: "We've just sent you a password reset email.",
};

export const changePasswordTexts = {
  title: 'Change password',
  currentPassword: 'Current password',
  note: 'Note: Your new password must be at least 8 characters, and ideally contain some or all of: CAPS and lower case, numbers, special characters like #!*.',
  confirmNewPassword: 'Confirm new password',
  passwordsDoNotMatch: 'Passwords do not match',
  updatePassword: 'Update password',
  updated: 'Your password has been updated',
  notUpdated: 'Could not update password at this time',
};
